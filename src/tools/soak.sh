#!/usr/bin/env bash
# The long runs that ./check leaves out. Without arguments it builds with the sanitizers and does all three.
#
#     soak.sh random [MINUTES]   random taps, drags and restarts over all scenes, 600 game minutes
#     soak.sh kills [TIMES]      kills the game 50 times in each mode, and looks at the save after each
#     soak.sh old                a save of an early version plays on
#
# BUILD names a finished build to use instead, SEED the first player, JOBS how many play at once, MODES where to
# kill. What fails is kept in the build's soak/ folder: script, log, picture, and the save as it was left.
set -euo pipefail
project=$(realpath "$(dirname "${BASH_SOURCE[0]}")/../..")
stages=$(grep -v '^#' "$project/src/tools/soak/stages.txt" | tail -n +2)
seed=${SEED:-1}
jobs=${JOBS:-$(nproc)}
# A visit is this many seconds in one scene, and then some wherever the taps lead. A new player comes after ten.
staying=100 roaming=20 visits=10
# Most visits keep off the ways out, or they would see little but a scene's beginning.
exits='avoid home leave exit back menu'
# What a log must not hold.
faults='^error: |runtime error: |Sanitizer'
export UBSAN_OPTIONS=halt_on_error=1:print_stacktrace=1

# Builds the game with the sanitizers, beside the ordinary build.
build_sanitized() {
  BUILD=$project/build/sanitized
  cmake -S "$project" -B "$BUILD" -G Ninja -DSANITIZE=ON >/dev/null
  cmake --build "$BUILD" -j "$jobs" --target playable
}

# ---- Scripts

# The lines that take a new player past the consent.
consent() { printf '%s\n' 'wait for text:欢迎入朝 3' 'tap privacyPanel/panel/agree' 'wait 1.5'; }

# The lines that find the menu by real taps.
go_home() { printf '%s\n' 'seek games by home leave exit back menu close pause toMain' 'expect scene Login'; }

# The lines that must hold after every start: the menu comes, the consent is remembered, and the save is whole.
sound_save() {
  printf '%s\n' 'wait for games 10' 'expect scene Login' 'expect no text 欢迎入朝' \
    'expect row "PRAGMA integrity_check" ok' 'expect row server "PRAGMA integrity_check" ok' \
    'expect row "SELECT num FROM EmpResource WHERE prop_type = 5" >= 0'
  go_home
}

# enter ROW: the lines that lead to a stage, with its random numbers drawn.
enter() {
  local lines=${1##*$'\t'}
  while [[ $lines =~ \{([0-9]+)\} ]]; do
    lines=${lines/"${BASH_REMATCH[0]}"/$(((RANDOM * 32768 + RANDOM) % BASH_REMATCH[1] + 1))}
  done
  printf '%s\n' "seed $RANDOM" "${lines//; /$'\n'}" 'wait 0.5'
}

# visit ROW: the lines of one visit, now and then with a server that is slow or refuses.
visit() {
  local avoided=$exits troubles=('server slow 3' 'server refuse * 请稍后再试')
  ((RANDOM % 3)) || avoided=""
  enter "$1"
  ((RANDOM % 4)) || echo "${troubles[RANDOM % 2]}"
  printf '%s\n' "random $staying stay $avoided" "print played $staying"
  # Only a picture makes a game without a window draw.
  ((RANDOM % visits)) || echo 'shot visit.png'
  printf '%s\n' 'server prompt' 'server answer *' "random $roaming" "print played $roaming"
  if ((RANDOM % 3)); then go_home; else echo restart && sound_save; fi
}

# wander PLAYER: the whole script of one player, over whom days and months pass. The same number gives the same script.
wander() {
  local rows month
  mapfile -t rows <<<"$stages"
  RANDOM=$1
  consent
  for ((month = 2; month < 2 + visits; ++month)); do
    ((RANDOM % 4)) || echo "date 2026-$month-$((RANDOM % 28 + 1)) 23:59:30"
    visit "${rows[RANDOM % ${#rows[@]}]}"
  done
}

# ---- Running

# start FOLDER: starts the game on the folder's script and save; $! is its process.
start() { "$BUILD/game" --headless --developer --script "$1/script.txt" --data "$1/data" --shots "$1" >"$1/log" 2>&1 & }

# Whether the log in a folder is free of errors and of the sanitizers' reports, which also the server may have made.
is_clean() { ! grep -aqE "$faults" "$1/log"; }

# play FOLDER: plays its script to the end, and fails unless all went well and an upgrade would undo nothing.
play() {
  start "$1"
  wait $! && is_clean "$1" && "$BUILD/check_save" "$1/data/game.db" "$BUILD/game.db" >>"$1/log" 2>&1
}

# Says what went wrong in a folder, and counts it.
report() { echo "FAILED $1: $(grep -a -m 1 -E "$faults" "$1/log" || echo 'it crashed')" | tee -a "$results"; }

# Waits until fewer than JOBS run.
wait_for_room() { while (($(jobs -rp | wc -l) >= jobs)); do wait -n || true; done; }

# The sum of the numbers that the results have after a word.
total() { awk -v word="$1" '$1 == word { sum += $2 } END { print sum + 0 }' "$results"; }

# One player's random play.
run_player() {
  local folder=$BUILD/soak/player-$1 well=true
  rm -rf "$folder" && mkdir -p "$folder"
  wander "$1" >"$folder/script.txt"
  play "$folder" || well=false
  grep -a '^played ' "$folder/log" >>"$results" || true
  if $well; then rm -rf "$folder"; else report "$folder"; fi
}

# run_random MINUTES
run_random() {
  local player each=$((visits * (staying + roaming)))
  for ((player = 0; player * each < $1 * 60; ++player)); do
    wait_for_room
    run_player $((seed + player)) &
  done
  wait
  echo "random play: $(($(total played) / 60)) game minutes"
}

# kill_once FOLDER: starts the game, and kills it at a random moment of its random play. Fails if it ended before.
kill_once() {
  local game status=0
  : >"$1/log"
  start "$1"
  game=$!
  while ! grep -aqx entered "$1/log" && kill -0 $game 2>/dev/null; do sleep 0.02; done
  sleep "$(printf '0.%03d' $((RANDOM % 500)))"
  kill -KILL $game 2>/dev/null || true
  wait $game 2>/dev/null || status=$?
  ((status == 128 + 9)) && is_clean "$1"
}

# kill_in MODE TIMES: all on one save. Each start looks at what the kill before it has left.
kill_in() {
  local folder=$BUILD/soak/kills-$1 rows time
  mapfile -t rows < <(grep "^$1"$'\t' <<<"$stages")
  RANDOM=$seed
  rm -rf "$folder" && mkdir -p "$folder"
  consent >"$folder/script.txt"
  play "$folder" || { report "$folder"; return; }
  for ((time = 0; time < $2; ++time)); do
    { sound_save && enter "${rows[time % ${#rows[@]}]}" && printf '%s\n' 'print entered' "random 100000 stay $exits"; } \
      >"$folder/script.txt"
    kill_once "$folder" || { report "$folder"; return; }
    echo "killed 1 $1" >>"$results"
  done
  sound_save >"$folder/script.txt"
  if play "$folder"; then rm -rf "$folder"; else report "$folder"; fi
}

# run_kills TIMES
run_kills() {
  local mode
  for mode in ${MODES:-$(cut -f 1 <<<"$stages" | uniq)}; do
    wait_for_room
    kill_in "$mode" "$1" &
  done
  wait
  echo "kills: $(awk '$1 == "killed" { print $3 }' "$results" | sort | uniq -c | xargs)"
}

# The early save is quick, so it is a test of ./check too.
run_old() { "$project/check" app EarlyVersion || echo "FAILED the early save" >>"$results"; }

[ -n "${BUILD:-}" ] || [ "${1:-}" = old ] || build_sanitized
results=$(mktemp)
trap 'rm -f "$results"' EXIT
case ${1:-all} in
  random) run_random "${2:-600}" ;;
  kills) run_kills "${2:-50}" ;;
  old) run_old ;;
  all)
    run_random 600
    run_kills 50
    run_old
    ;;
  *) sed -n '2,9s/^# \?//p' "$0" >&2 && exit 2 ;;
esac
! grep -aq '^FAILED' "$results"
