#!/usr/bin/env bash
# compile.sh PROJECT COMPILER ARGUMENTS …: how the build calls the compiler. It goes through the compiler cache, and
# keeps warnings in a file beside the object, where ./check finds them also when nothing had to be compiled again.
project=$1
shift
for argument; do
  [ "${previous:-}" = -o ] && output=$argument
  previous=$argument
done
warnings=$output.warnings

if command -v ccache >/dev/null; then
  # Paths count from the project, so that two checkouts share the cache.
  export CCACHE_BASEDIR=$project CCACHE_NOHASHDIR=1 CCACHE_DEPEND=1 CCACHE_PCH_EXTSUM=1
  export CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime
  set -- ccache "$@"
fi

"$@" 2>"$warnings"
status=$?
if [ -s "$warnings" ]; then cat "$warnings" >&2; else rm -f "$warnings"; fi
# No two precompiled headers are the same to the byte, so the cache compares the headers that went into them instead.
if [ $status = 0 ] && [[ $output == *.gch ]]; then
  grep -oE '/usr/[^ ]+' "$output.d" | sort -u | xargs cat | md5sum >"$output.sum"
fi
exit $status
