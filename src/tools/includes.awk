# Holds the includes of source files against the tables of folders and layers:
# awk -f includes.awk src/folders.txt src/layers.txt FILE …

# Lets a folder include another one, and all that the other needs.
function allow(folder, other,    count, names, i) {
    if ((folder, other) in allowed) return
    allowed[folder, other] = 1
    count = split(needs[other], names, " ")
    for (i = 1; i <= count; i++) allow(folder, names[i])
}

# Reports the line that is being read.
function refuse(reason) {
    print FILENAME ":" FNR ": " target ": " reason
    wrong = 1
}

# The layer of a path below src/, such as "hero/data"; empty for what stands directly in a folder.
function layer_of(file,    parts) {
    return split(file, parts, "/") > 2 ? parts[1] "/" parts[2] : ""
}

# Whether the table of layers forbids one layer to include another of its folder.
function is_closed(layer, other,    from, to) {
    if (!(layer in opens) || other == "" || other == layer) return 0
    split(layer, from, "/")
    split(other, to, "/")
    return from[1] == to[1] && !index(opens[layer], " " to[2] " ")
}

FILENAME == "src/layers.txt" {
    if (/^#/ || /^layer\t/) next
    split($0, cells, "\t")
    opens[cells[1]] = " " cells[2] " "
    next
}

FILENAME == "src/folders.txt" {
    if (/^#/ || /^folder\t/) next
    split($0, cells, "\t")
    needs[cells[1]] = cells[2] == "-" ? "" : cells[2]
    borrows[cells[1]] = " " cells[3] " "
    next
}

FNR == 1 {
    split(FILENAME, path, "/")
    own = FILENAME == "src/main.cpp" ? "tools" : path[2]
    layer = layer_of(substr(FILENAME, length("src/") + 1))
    target = own
    if (own in needs) allow(own, own)
    else refuse("is no folder of src/folders.txt")
}

/^[ \t]*#[ \t]*include/ {
    split($0, pieces, /["<>]/)
    target = pieces[2]
    split(target, path, "/")
    other = path[1]
    isLibrary = target ~ /^(SDL|box2d\/|sqlite3|pugi|nlohmann\/|curl\/|md5\.h|sha2\.h)/
    mayUseLibraries = FILENAME ~ /^src\/(engine\/(.*\.cpp|internal\/.*)|tools\/pack_pictures\.cpp)$/

    if (target ~ /(^|\/)\.\.?\/|^\//) refuse("includes are written from src/ on")
    else if (isLibrary) { if (!mayUseLibraries) refuse("libraries stay behind the engine's headers") }
    else if ($0 !~ /include[ \t]*"/) { if (other in needs) refuse("our own headers stand in quotes") }
    else if (!(other in needs)) refuse("includes are written from src/ on")
    else if (target ~ /^engine\/internal\// && own != "engine") refuse("is the engine's own")
    else if (target ~ /^engine\/internal\// && FILENAME ~ /^src\/engine\/[^\/]*\.h$/) refuse("would become public")
    else if (!((own, other) in allowed) && !index(borrows[own], " " other " ")) refuse(own " does not stand on " other)
    else if (is_closed(layer, layer_of(target))) refuse(layer " does not stand on " layer_of(target))
}

END { exit wrong }
