#!/usr/bin/env bash
# house.sh includes|format|warnings|names|hooks|commas [BUILD]: the rules of the source tree. Runs in the project's
# folder, prints what breaks the rule and fails.
set -euo pipefail

# Every C++ file of the project.
sources() { find src tests -name '*.h' -o -name '*.cpp' | sort; }

# An include may only go down the tables of folders and layers, and libraries stay inside the engine.
includes() {
  awk -f "$(dirname "${BASH_SOURCE[0]}")/includes.awk" src/folders.txt src/layers.txt $(sources | grep '^src/')
}

# Every file is as clang-format would write it. Only files that changed since the last clean run are read again.
format() {
  local stamp=$build/format.checked changed=()
  [ "$stamp" -nt .clang-format ] && changed=(-cnewer "$stamp")
  touch "$stamp.next"
  if ! find src tests \( -name '*.h' -o -name '*.cpp' \) "${changed[@]}" |
    xargs -r -n 40 -P 4 clang-format --dry-run --Werror 2>&1 | { grep 'error' || true; } | cut -d: -f1 | sort -u; then
    echo "not formatted: clang-format -i mends them"
    return 1
  fi
  mv "$stamp.next" "$stamp"
}

# The compiler had nothing to say of any source that still exists.
warnings() {
  local file source found=0
  while IFS= read -r file; do
    source=${file#"$build"/CMakeFiles/*.dir/}
    [ -f "${source%.o.warnings}" ] || continue
    cat "$file"
    found=1
  done < <(find "$build/CMakeFiles" -name '*.o.warnings')
  return $found
}

# The components of a mode are called "Mode.Class", so that two modes never want the same name.
names() {
  local files
  files=$(sources | grep -E '^src/(empire|defence|court|hero|lucky|miner|minigames)/') || return 0
  # Each registration becomes one line, also where it is broken over two.
  if grep -HzoP '\bCOMPONENT(_NAMED)?\([^)]*\)' $files | tr '\n\0' ' \n' | grep -vE '"(\w+\.)+\w+"\)$'; then
    echo 'a component of a mode is registered as COMPONENT_NAMED(Class, "Mode.Class")'
    return 1
  fi
}

# Every hook has a FILL line, unless a named function is its default. Hooks of one name need as many lines.
hooks() {
  local declared filled unfilled
  declared=$(grep -rhE '^\s*(static )?(inline )?Hook<' src --include='*.h' | grep -vE '\{\w+\};' |
    sed -E 's/\{.*//; s/.*> //' | grep -oE '\w+' | sort) || return 0
  filled=$(grep -rhoE '^FILL\([A-Za-z0-9_:.]+' src --include='*.cpp' | grep -oE '\w+$' | sort) || true
  unfilled=$(comm -23 <(echo "$declared") <(echo "$filled"))
  [ -z "$unfilled" ] || echo "nobody fills the hook" $unfilled
  [ -z "$unfilled" ]
}

# No statement joins expressions with the comma operator.
commas() { perl "$(dirname "${BASH_SOURCE[0]}")/commas.pl" $(sources); }

build=${2:-build}
"$1"
