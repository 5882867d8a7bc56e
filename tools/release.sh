#!/usr/bin/env bash
# Builds the last commit, keeps the release under its number and brings it to its hosts:
#   PAGE=play.example.com:/srv/game/page CDN=cdn.example.com:/srv/game/cdn/public tools/release.sh
# With a folder that was kept, as dist/1798101640, players go back to that one. CDN may name several hosts: backups first.
set -euo pipefail
: "${PAGE:?is the folder that players open, as rsync names it}"
: "${CDN:?is the folder of the release channel, as rsync names it}"
cd "$(dirname "$0")/.."

release=${1-}
if [ -z "$release" ]; then
  node tools/install.js
  # In a work tree of its own: files that are being edited can't get into the release.
  tree=$(mktemp -d)
  trap 'git worktree remove --force "$tree"' EXIT
  git worktree add --quiet --detach "$tree" HEAD
  ln -s "$PWD/node_modules" "$tree/node_modules"
  built=$(git -C "$tree" log -1 --format='%h "%s"')
  echo "building the commit $built"
  # A build that equals the last release keeps its number.
  last=$(ls dist/[0-9]*/project.manifest 2>/dev/null | tail -1 || true)
  mkdir -p "$tree/dist/client"
  [ -z "$last" ] || cp "$last" "$tree/dist/client"
  (cd "$tree" && npm run check && npm run build)
  number=$(node -p 'JSON.parse(fs.readFileSync(process.argv[1])).version.split(".").pop()' "$tree/dist/client/project.manifest")
  release=dist/$number
  # Only a whole copy gets the name of a release.
  rm -rf dist/copy "$release"
  mkdir -p dist
  cp -r "$tree/dist/client" dist/copy
  mv dist/copy "$release"
fi

# Nothing changes for players until all files are there. Each is sent as if it were new: hosts tidy up by their age.
for host in $CDN "$PAGE"; do
  rsync -rzI --exclude=/index.html --exclude=/project.manifest --exclude=/deployment.json "$release/" "$host/"
done
for host in $CDN; do rsync -rzI "$release/project.manifest" "$host/"; done
rsync -rzI "$release/project.manifest" "$release/index.html" "$PAGE/"
echo "$release${built:+, the commit $built,} is what players get now"
