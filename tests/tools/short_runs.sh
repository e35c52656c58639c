#!/usr/bin/env bash
# short_runs.sh TOOL: the shortest run of a balance or content tool, so that none rots unseen. Runs in the build folder.
set -euo pipefail
trial=$(mktemp -d)
trap 'rm -rf "$trial"' EXIT
export JOBS=1

# says PATTERN COMMAND …: the command succeeds and prints a line that matches. What it printed stays in $trial/said.
says() {
  local pattern=$1
  shift
  "$@" | tee "$trial/said"
  grep -aqP -- "$pattern" "$trial/said" || { echo "no line matches $pattern"; return 1; }
}

case $1 in
  court_reigns) says ' 6 months .* reigns' ./court_reigns taxing 1 1 6 ;;
  defence_runs) says 'quick +1/1' ./defence_runs 1 1 1 quick ;;
  hero_economy)
    # The loot that hero_levels measures on level 1 stands for all three levels of the first region.
    says '^1\t' ./hero_levels 1 seeds=1 jobs=1
    sed '2{p;s/^1/2/p;s/^2/3/}' "$trial/said" >"$trial/loot.tsv"
    says '^0\t3\t' ./hero_economy "$trial/loot.tsv" 1 0
    ;;
  hero_weapons) says '^level 1: YTJ [1-9]' ./hero_weapons 1 1 ;;
  idiom_tool)
    says "^ *'马...',\d+,1,'马',1" ./idiom_tool chain 1 马 3
    says '^0\.5$' ./idiom_tool texts 一马当先 一马平川
    says '^1$' ./idiom_tool pictures seal seal
    says '一马当先' ./idiom_tool table idioms >/dev/null
    ;;
  lucky_runs) says 'thoughtful wins .* unended 0' ./lucky_runs 1 2 1 ;;
  miner_dives) says 'level +1 reached by 1 of 1' ./miner_dives 1 1 0 ;;
  reign) says 'army paid in 12 months' ./reign levy 12 ;;
  sheep_wins) says '^1\t.*100%' ./sheep_wins 1 ;;
  *) echo "no short run for $1" && exit 2 ;;
esac
