# Sourced by play and check: installs what is missing and builds. Nothing happens where all is there.
set -euo pipefail
cd "$(dirname "${BASH_SOURCE[0]}")/../.."

packages="g++ cmake ninja-build ccache mold pkg-config libsdl2-dev libsdl2-image-dev libsdl2-ttf-dev
  libbox2d-dev libsqlite3-dev libcurl4-openssl-dev libpugixml-dev nlohmann-json3-dev libgtest-dev libbenchmark-dev
  fonts-lxgw-wenkai"
command -v npm >/dev/null || packages="$packages npm"

install_packages() {
  local missing="" name
  for name in $packages; do
    dpkg-query -W -f='${Status}' "$name" 2>/dev/null | grep -q 'ok installed' || missing="$missing $name"
  done
  [ -z "$missing" ] && return
  echo "installing$missing"
  local sudo=""
  [ "$(id -u)" = 0 ] || sudo=sudo
  if ! { $sudo apt-get update -qq && DEBIAN_FRONTEND=noninteractive $sudo apt-get install -y -qq $missing; } >build/install.log 2>&1; then
    echo "could not install:$missing (build/install.log says why)" >&2
  fi
}

install_icons() {
  [ -f package.json ] || return 0
  [ node_modules/.package-lock.json -nt package-lock.json ] && return
  echo "installing the icon packages"
  npm ci --ignore-scripts --no-audit --no-fund --silent >build/npm.log 2>&1 ||
    echo "could not install the icon packages: pictures become paper cards (build/npm.log says why)" >&2
}

# build TARGET …: configures when needed, and shows progress where it takes long.
build() {
  [ -f build/build.ninja ] || cmake -S . -B build -G Ninja >build/configure.log || { cat build/configure.log; exit 1; }
  cmake --build build --target "$@" -- --quiet
}

mkdir -p build
install_packages
install_icons
