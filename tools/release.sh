#!/usr/bin/env bash
# Builds the last commit, keeps the release in dist/<build number> and uploads it:
#   PAGE=play.example.com:/srv/game/page CDN=cdn.example.com:/srv/game/cdn/public tools/release.sh
# To roll back, name an earlier release: tools/release.sh dist/1798101640. CDN may list several hosts, backups first.
set -euo pipefail
: "${PAGE:?is the folder that players open, as rsync names it}"
: "${CDN:?is the folder of the release channel, as rsync names it}"
command -v rsync >/dev/null || { echo "rsync is not installed" >&2; exit 1; }
cd "$(dirname "$0")/.."

release=${1-}
if [ -z "$release" ]; then
  # Builds in a separate work tree, so that uncommitted changes don't get into the release.
  tree=$(mktemp -d)
  trap 'git worktree remove --force "$tree"' EXIT
  git worktree add --quiet --detach "$tree" HEAD
  ln -s "$PWD/node_modules" "$tree/node_modules"
  built=$(git -C "$tree" log -1 --format='%h "%s"')
  echo "building the commit $built"
  # The build reads the last manifest: if nothing has changed, it keeps the build number.
  last=$(ls dist/[0-9]*/project.manifest 2>/dev/null | tail -1 || true)
  mkdir -p "$tree/dist/client"
  [ -z "$last" ] || cp "$last" "$tree/dist/client"
  (cd "$tree" && npm run check && npm run build)
  number=$(node -p 'JSON.parse(fs.readFileSync(process.argv[1])).version.split(".").pop()' "$tree/dist/client/project.manifest")
  release=dist/$number
  # tools/readReport.ts needs the source maps. They aren't uploaded.
  rm -rf "dist/maps/$number"
  mkdir -p dist/maps
  cp -r "$tree/dist/maps/client" "dist/maps/$number"
  echo "${built%% *}" > "dist/maps/$number/commit"
  # The folder gets its final name once the copy is complete.
  rm -rf dist/copy "$release"
  cp -r "$tree/dist/client" dist/copy
  mv dist/copy "$release"
fi

# The files with fixed names, which activate the release, are uploaded last. -I uploads unchanged files, too: it renews
# their dates, by which old files are deleted.
for host in $CDN "$PAGE"; do
  rsync -rzI --exclude=/index.html --exclude=/project.manifest --exclude=/deployment.json "$release/" "$host/"
done
for host in $CDN; do rsync -rzI "$release/project.manifest" "$host/"; done
rsync -rzI "$release/project.manifest" "$release/index.html" "$PAGE/"
echo "$release${built:+, the commit $built,} is what players get now"
