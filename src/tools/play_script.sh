#!/usr/bin/env bash
# play_script.sh SCRIPT: plays one script as a new player. Runs in the build folder; its pictures go to shots/ there.
# Then checks that an upgrade would undo nothing of what was played.
set -euo pipefail
data=$(mktemp -d)
trap 'rm -rf "$data"' EXIT
./game --headless --script "$1" --data "$data" --shots shots
./check_save "$data/game.db" game.db
