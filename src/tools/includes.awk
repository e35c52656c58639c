# Holds the includes of source files against the table of folders: awk -f includes.awk src/folders.txt FILE …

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

FILENAME ~ /\.txt$/ {
    if (/^#/ || /^folder\t/) next
    split($0, cells, "\t")
    needs[cells[1]] = cells[2] == "-" ? "" : cells[2]
    borrows[cells[1]] = " " cells[3] " "
    next
}

FNR == 1 {
    split(FILENAME, path, "/")
    own = FILENAME == "src/main.cpp" ? "tools" : path[2]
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
}

END { exit wrong }
