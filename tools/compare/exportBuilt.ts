import { spawnSync } from "node:child_process"
import { cpSync, existsSync, mkdirSync, readFileSync, renameSync, rmSync, symlinkSync } from "node:fs"
import { tmpdir } from "node:os"
import { join, resolve } from "node:path"

/** Files that showScreens.ts needs in the exported commit. */
const COPIED = ["tools/compare", "tests/harness/Play.ts", "tests/harness/ScreenDriver.ts", "tests/harness/sight.ts"]

/** Exports a commit into a temporary folder and builds it there. The folder is kept for later calls. */
export function exportBuilt(commit: string): string {
  const id = run("git", ["rev-parse", "--verify", "--short=12", `${commit}^{commit}`]).trim()
  const folder = join(tmpdir(), `screens-of-${id}`)
  if (!existsSync(folder)) {
    console.log(`building ${id} …`)
    // The folder gets its final name after the build, so that other calls never use an unfinished one.
    const unfinished = `${folder}.${process.pid}`
    mkdirSync(unfinished)
    try {
      run("git", ["archive", "--output", join(unfinished, "all.tar"), id])
      run("tar", ["-xf", "all.tar"], unfinished)
      rmSync(join(unfinished, "all.tar"))
      installIn(unfinished)
      run(
        "node",
        ["--import", "tsx", "-e", 'import("./tools/build.ts").then(build => build.buildClient())'],
        unfinished,
      )
      if (!existsSync(folder)) renameSync(unfinished, folder)
    } finally {
      rmSync(unfinished, { recursive: true, force: true })
    }
  } else if (!existsSync(join(folder, "node_modules"))) {
    // The link to the packages is broken because the working copy was moved.
    installIn(folder)
  }
  for (const path of COPIED) cpSync(path, join(folder, path), { recursive: true })
  return folder
}

/** Installs the packages of an exported commit, or links those of the working copy if they are the same. */
function installIn(folder: string): void {
  const packages = join(folder, "node_modules")
  rmSync(packages, { force: true })
  if (readFileSync("package-lock.json").equals(readFileSync(join(folder, "package-lock.json"))))
    symlinkSync(resolve("node_modules"), packages, "junction")
  run("node", ["tools/install.js"], folder)
}

function run(command: string, args: readonly string[], cwd = "."): string {
  const { status, stdout, stderr, error } = spawnSync(command, args, { cwd, encoding: "utf8" })
  if (error) throw error
  if (status) throw new Error(`${command} ${args.join(" ")} failed:\n${stdout}${stderr}`)
  return stdout
}
