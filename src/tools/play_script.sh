#!/usr/bin/env bash
# play_script.sh SCRIPT: plays one script as a new player. Runs in the build folder; its pictures go to shots/ there.
# Then checks that an upgrade would undo nothing of what was played. A first line like "# options: --developer" is
# passed on to the game.
set -euo pipefail
data=$(mktemp -d)
trap 'rm -rf "$data"' EXIT
read -ra options <<<"$(sed -n '1s/^# options: //p' "$1")"
./game --headless --script "$1" --data "$data" --shots shots "${options[@]}"
./check_save "$data/game.db" game.db
