#!/usr/bin/env bash
# play_script.sh SCRIPT: plays one script as a new player. Runs in the build folder; its pictures go to shots/ there.
set -euo pipefail
data=$(mktemp -d)
trap 'rm -rf "$data"' EXIT
./game --headless --script "$1" --data "$data" --shots shots
