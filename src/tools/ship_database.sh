#!/usr/bin/env bash
# Makes game.db in the build folder, where it runs. Its edition tells an older build from a newer one: the time of the
# last commit, or the present where the sources have changed since or have no history.
set -euo pipefail
sources=$(dirname "${BASH_SOURCE[0]}")/..
if ! edition=$(git -C "$sources" log -1 --format=%ct 2>/dev/null) ||
  [ -n "$(git -C "$sources" --no-optional-locks status --porcelain .)" ]; then
  edition=$(date +%s)
fi
# Checking the rows runs game code, whose remarks matter only when a row is refused.
./make_database game.db "$edition" 2>database.log || { cat database.log >&2; exit 1; }
