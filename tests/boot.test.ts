import { afterEach, expect, it } from "vitest"
import type { Label } from "../src/engine/Label"
import { nodeAt, Play, tap } from "./harness/Play"
import type { TestClient } from "./harness/TestClient"

let play: Play
afterEach(() => play.stop())

const screen = "UIRoot/GameLoadingView"

/** The text of the boot screen's language button. */
function languageOf(client: TestClient): string | undefined {
  const label = nodeAt(client, `${screen}/LanguageBtn/Label`)?.components.find(({ values }) => "text" in values)
  return (label as Label | undefined)?.text
}

it("boots from the first scene to tables, protocol and texts, and again in another language", async () => {
  play = await Play.start()
  const client = play.join()
  const isReady = () => client.realm.netManager?.protoRoot && "configGoods" in client.realm
  await play.until("the game is ready for the login", isReady)
  expect(languageOf(client)).toBe("Language")
  expect(client.realm.GlobalDefine.FULL_VERSION).toBe("9.0.3.160")
  const justNow = client.realm.GetLanguage(200007)
  expect(justNow).not.toMatch(/^Empty|^$/)

  tap(client, `${screen}/LanguageBtn`)
  tap(client, `${screen}/LanguageNone/scrollList/view/content/item5`)
  tap(client, `${screen}/LanguageNone/NoticeTips/dialog/content/buttons/btnEnsure`)
  await play.until("the game is ready in German", () => languageOf(client) === "Sprache" && isReady())
  expect(client.realm.GetLanguage(200007)).not.toBe(justNow)
})
