#!/usr/bin/env bash
# Builds the game, keeps the release under its number and brings it to its hosts:
#   PAGE=play.example.com:/srv/game/page CDN=cdn.example.com:/srv/game/cdn/public tools/release.sh
# With a folder that was kept, as dist/1798101640, players go back to that one. CDN may name several hosts: backups first.
set -euo pipefail
: "${PAGE:?is the folder that players open, as rsync names it}"
: "${CDN:?is the folder of the release channel, as rsync names it}"
cd "$(dirname "$0")/.."

release=${1-}
if [ -z "$release" ]; then
  npm run build
  number=$(node -p 'JSON.parse(fs.readFileSync("dist/client/project.manifest")).version.split(".").pop()')
  release=dist/$number
  # Only a whole copy gets the name of a release.
  rm -rf dist/copy "$release"
  cp -r dist/client dist/copy
  mv dist/copy "$release"
fi

# Nothing changes for players until all files are there. Each is sent as if it were new: hosts tidy up by their age.
for host in $CDN "$PAGE"; do
  rsync -rzI --exclude=/index.html --exclude=/project.manifest --exclude=/deployment.json "$release/" "$host/"
done
for host in $CDN; do rsync -rzI "$release/project.manifest" "$host/"; done
rsync -rzI "$release/project.manifest" "$release/index.html" "$PAGE/"
echo "$release is what players get now"
