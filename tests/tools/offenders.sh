#!/usr/bin/env bash
# offenders.sh BUILD: each rule of the house passes a good file and fails an offender, in a small project of its own.
set -euo pipefail
project=$PWD
build=$1
trial=$(mktemp -d)
trap 'rm -rf "$trial"' EXIT
failures=0

# An empty project with the real tables of folders and layers and the real style, in a path with a space.
begin() {
  cd "$(mktemp -d -p "$trial" "my games.XXXXXX")"
  mkdir -p src tests build/CMakeFiles
  cp "$project"/src/{folders,layers}.txt src
  cp "$project/.clang-format" .
}

# write FILE TEXT
write() {
  mkdir -p "$(dirname "$1")"
  printf '%b\n' "$2" >"$1"
}

# expect COMPLAINT COMMAND …: the command fails and says this; without a complaint it passes.
expect() {
  local complaint=$1 said status=0
  shift
  said=$("$@" 2>&1) || status=$?
  [[ -z $complaint && $status = 0 ]] && return
  [[ -n $complaint && $status != 0 && $said == *"$complaint"* ]] && return
  echo "line ${BASH_LINENO[-2]}: expected \"${complaint:-no complaint}\", but it ended with $status and said: $said"
  failures=$((failures + 1))
}

# judge RULE FILE TEXT [COMPLAINT]: holds a project of this one file against a rule.
judge() {
  begin
  write "$2" "$3"
  expect "${4:-}" "$project/src/tools/house.sh" "$1"
}

judge includes src/hero/a.cpp '#include "empire/b.h"\n#include "engine/object.h"\n#include <vector>'
judge includes src/hero/a.cpp '#include "lucky/b.h"' "hero does not stand on lucky"
judge includes src/app/a.cpp '#include "empire/b.h"' "app does not stand on empire"
judge includes src/app/a.cpp '#include "app/../hero/b.h"' "written from src/ on"
judge includes src/app/a.cpp '#include <hero/b.h>' "stand in quotes"
judge includes src/app/a.cpp '#include "engine/internal/world.h"' "the engine's own"
judge includes src/engine/a.h '#include "engine/internal/world.h"' "would become public"
judge includes src/data/a.cpp '#include <sqlite3.h>' "libraries stay behind"
judge includes src/engine/a.h '#include <SDL.h>' "libraries stay behind"
judge includes src/attic/a.cpp '' "is no folder"
judge includes src/defence/board/land/a.cpp '#include "defence/board/b.h"\n#include "defence/b.h"\n#include "empire/army/b.h"'
judge includes src/defence/board/land/a.cpp '#include "defence/ui/hud/b.h"' "defence/board does not stand on defence/ui"
judge includes src/defence/ui/a.cpp '#include "defence/board/b.h"'
judge includes src/hero/battle/a.cpp '#include "hero/data/b.h"'
judge includes src/hero/data/a.h '#include "hero/battle/b.h"' "hero/data does not stand on hero/battle"

judge hooks src/app/a.h 'inline Hook<void()> ring{Ring};'
judge hooks src/app/a.h 'inline Hook<void()> ring, knock;' "nobody fills the hook knock ring"

judge names src/app/a.cpp 'COMPONENT(Toast);'
judge names src/hero/a.cpp 'COMPONENT_NAMED(Toast,\n                "Hero.Toast");'
judge names src/hero/ui/a.cpp 'COMPONENT(Toast);' "a.cpp:COMPONENT(Toast)"
judge names src/court/a.cpp 'COMPONENT_NAMED(Bell, "Court.Bell");\nCOMPONENT_NAMED(Toast, "Toast");' '"Toast"'

for good in 'int a = 1, b = 2;' 'return std::pair<int, int>{a, b};' 'x = F(a, [&, b](int c, int d) { return c < d; });' \
  'Say("a, b;", '"','"'); // a = 1, b = 2;' 'for (int i = 0, j = 1; i < j; ++i) list = {i, j};' '(F(values), ...);'; do
  judge commas src/app/a.cpp "void F() {\n    $good\n}"
done
for bad in 'a = 1, b = 2;' 'if (a < b) F(a), ++b;' 'return F(), true;' 'x = (F(), 1);' 'for (;; ++i, ++j) {}' \
  'Run([&] { a->F(), b.F(); });' 'case Kind::A: F(), G();'; do
  judge commas src/app/a.cpp "void F() {\n    $bad\n}" "a.cpp:2: a comma operator"
done

judge format src/app/a.cpp 'int One() { return 1; }'
# A file that is spoilt after a clean run is read again.
sleep 0.05
write src/app/a.cpp 'int One( ){return 1;}'
expect src/app/a.cpp "$project/src/tools/house.sh" format
expect src/app/a.cpp "$project/src/tools/house.sh" format

# compile TEXT: compiles a file as the build does.
compile() {
  write src/a.cpp "$1"
  mkdir -p build/CMakeFiles/a.dir/src
  "$project/src/tools/compile.sh" "$PWD" c++ -Wall -o build/CMakeFiles/a.dir/src/a.cpp.o -c src/a.cpp 2>/dev/null
}
begin
compile 'void Idle() { int forgotten; }'
expect forgotten "$project/src/tools/house.sh" warnings "$PWD/build"
compile 'void Idle() {}'
expect "" "$project/src/tools/house.sh" warnings

begin
write pictures/pictures.tsv 'name\tsource\ndot\tfile:dot'
write pictures/dot.svg '<svg width="8" height="8" viewBox="0 0 8 8"><circle r="4"/></svg>'
expect "" "$build/pack_pictures" "$project/node_modules/@iconify-json" pictures pack
write pictures/hero/pictures.tsv 'name\tsource\ndot\tfile:dot'
expect "dot: is there twice" "$build/pack_pictures" "$project/node_modules/@iconify-json" pictures pack

# A test outside the folders stops the build before it begins.
begin
cp -r "$project"/{CMakeLists.txt,src,tests} .
write tests/attic/ledger.cpp ''
expect tests/attic/ledger.cpp cmake -S . -B build -G Ninja

exit "$failures"
