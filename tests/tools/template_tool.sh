#!/usr/bin/env bash
# The board template tool as a program: its layout, and one line with exit code 1 for a bad file. Runs in the build folder.
set -euo pipefail
trial=$(mktemp -d)
trap 'rm -rf "$trial"' EXIT

[[ $(./sheep_template) == 10100,10101,* ]]

: >"$trial/empty.png"
printf '\x89PNG\r\n\x1a\n\0\0\0\rIHDR and no more of a picture' >"$trial/damaged.png"
for name in missing empty damaged; do
  status=0
  said=$(./sheep_template "$trial/$name.png" 2>&1 >/dev/null) || status=$?
  [[ $status = 1 && $said == "cannot read the picture $trial/$name.png" ]] && continue
  echo "the $name picture ended with $status and: $said"
  exit 1
done
