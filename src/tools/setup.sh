# Sourced by play and check: installs what is missing and builds. Says nothing where all is there.
set -euo pipefail
cd "$(dirname "${BASH_SOURCE[0]}")/../.."

packages="g++ cmake ninja-build ccache mold pkg-config libsdl2-dev libsdl2-image-dev libsdl2-ttf-dev
  libbox2d-dev libsqlite3-dev libcurl4-openssl-dev libpugixml-dev nlohmann-json3-dev libgtest-dev libbenchmark-dev
  libmd-dev clang-format fonts-lxgw-wenkai"
command -v npm >/dev/null || packages="$packages npm ca-certificates"

# Reads apt's status lines, "pmstatus:PACKAGE:42.5:TEXT", and says every tenth of the fetching and of the installing.
show_installing() {
  local line step said=""
  while IFS= read -r line; do
    [[ $line =~ ^(dl|pm)status:.*:([0-9]+)\.[0-9]+: ]] || continue
    [ "${BASH_REMATCH[1]}" = dl ] && step=fetching || step=installing
    step="$step: $((BASH_REMATCH[2] / 10 * 10)) %"
    [ "$step" = "$said" ] || echo "$step"
    said=$step
  done
}

# Installs those of Debian's packages that are missing.
install_packages() {
  local present missing="" name sudo=""
  present=" $(dpkg-query -W -f='${db:Status-Status}:${Package} ' $packages 2>/dev/null || true)"
  for name in $packages; do
    [[ "$present" == *" installed:$name "* ]] || missing="$missing $name"
  done
  [ -n "$missing" ] || return 0
  [ "$(id -u)" = 0 ] || sudo=sudo
  if [ -n "$sudo" ] && ! sudo -v 2>/dev/null; then
    echo "Packages are missing. Somebody with root rights has to run: apt-get install$missing" >&2
    exit 1
  fi
  echo "installing$missing"
  if ! { $sudo apt-get update -qq &&
    $sudo env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends -o APT::Status-Fd=1 $missing
  } 2>&1 | tee build/install.log | show_installing; then
    echo "could not install them: build/install.log says why" >&2
    exit 1
  fi
}

# Installs the icon packages, unless they are newer than their lock file.
install_icons() {
  [ node_modules/.package-lock.json -nt package-lock.json ] && return
  echo "installing the icon packages"
  npm ci --ignore-scripts --no-audit --no-fund --silent >build/npm.log 2>&1 ||
    echo "could not install the icon packages: pictures become paper cards (build/npm.log says why)" >&2
}

# Reads what ninja says: its steps become one line that counts up, warnings and errors stay.
show_progress() {
  local line word step of whole counting=""
  while IFS= read -r line; do
    case $line in
      "step 0 "* | "-- "* | "ninja: no work to do.") ;;
      "step "*)
        read -r word step of whole word <<<"$line"
        if [ -t 1 ]; then
          printf '\rbuilding: %s of %s' "$step" "$whole"
          counting=$'\n'
        elif [ $((step % 50)) = 0 ]; then
          echo "building: $step of $whole"
        fi
        ;;
      *)
        echo "$counting$line"
        counting=""
        ;;
    esac
  done
  printf '%s' "$counting"
}

# build TARGET …: configures when needed, and shows progress where it takes long.
build() {
  if [ ! -f build/build.ninja ]; then
    cmake -S . -B build -G Ninja >build/configure.log 2>&1 || { cat build/configure.log >&2; exit 1; }
  fi
  NINJA_STATUS="step %f of %t " cmake --build build ${JOBS:+-j "$JOBS"} --target "$@" -- -k 20 2>&1 | show_progress
}

mkdir -p build
install_packages
install_icons
