/*
 * Checks the kit's blocks from end to end, by compiling small TSX snippets and comparing the node
 * trees or errors that come back. Snippets go through `write`, which puts each into a file of its
 * own in a shared temporary folder, and then through `compilePrefabs`. A test of one sound snippet
 * can use `tree`, which does both and throws on an error; the others call the compiler themselves
 * because they need several files, a text function or the errors. Expected positions are measured
 * from the parent's centre, with y pointing up.
 */
import { mkdtempSync, rmSync, writeFileSync } from "node:fs"
import { tmpdir } from "node:os"
import { join, resolve } from "node:path"
import { afterAll, expect, test } from "vitest"
import { compilePrefabs } from "../../../tools/build/compilePrefabs"
import type { PrefabNode } from "../../engine/Prefab"

const folder = mkdtempSync(join(tmpdir(), "prefabs-"))
// The folder still holds the written files by then, and `rmSync` refuses a directory without
// `recursive`.
afterAll(() => rmSync(folder, { recursive: true }))

/**
 * The path is absolute because the snippets lie in the temporary folder, and it is resolved from
 * the working directory, so the tests must start at the project's root. A block that a snippet
 * uses must be in this list. Keep it all on one line, as the expected error positions count from
 * it.
 */
const head = `import * as kit from ${JSON.stringify(resolve("src/ui/kit"))}; const { ${"Button,Column,GoodsSlot,GuildPinItem,Joystick,Label,List,Node,Page,PageHelp,PrizeRing,RedPoint,ResourceStrip,Row,Sprite,Tabs,TaskRow,Window,NamePlate,ChatLine,Popup"} } = kit;`

let count = 0
function write(tsx: string): string {
  const file = join(folder, `View${count++}.prefab.tsx`)
  // The head and `export default (` take one line each, so a snippet starts on the file's third
  // line. The errors expected below depend on this.
  writeFileSync(file, `${head}\nexport default (\n${tsx}\n)`)
  return file
}

async function tree(tsx: string): Promise<PrefabNode> {
  const [built] = await compilePrefabs([write(tsx)])
  if (!built?.tree) throw new Error(built?.error)
  return built.tree
}

/**
 * The path starts below `node`, whose own name is not part of it. Among siblings of the same name
 * the first one counts, and a missing step gives undefined instead of throwing.
 */
function find(node: PrefabNode, path: string): PrefabNode | undefined {
  return path
    .split("/")
    .reduce<PrefabNode | undefined>((at, name) => at?.children?.find(child => child.name === name), node)
}

test("rows and columns place children, share the remaining space and create no nodes of their own", async () => {
  const root = await tree(`
    <Node width={400} height={300}>
      <Column width={400} height={300} gap={20} pad={10}>
        <Row gap={10}>
          <Sprite name="icon" width={60} height={60} />
          <Label name="txt" />
          <Button name="btn" width={100} />
        </Row>
        <Sprite name="rest" grow width={50} />
        <Sprite name="corner" width={20} height={20} right={0} top={0} />
      </Column>
    </Node>`)
  // In width, the label gets what is left: 400 - 2 * 10 padding - 2 * 10 gaps - 60 - 100 = 200. In
  // height, `rest` grows to 300 - 20 - 76 for the row - 20 gap = 184. `corner` has edges, so it
  // takes no part in the flow and ignores the padding: its middle is at 200 - 10 = 190.
  const boxes = root.children!.map(({ name, x = 0, y = 0, width, height }) => [name, x, y, width, height])
  expect(boxes).toEqual([
    ["icon", -160, 102, 60, 60],
    ["txt", -20, 102, 200, 30],
    ["btn", 140, 102, 100, 76],
    ["rest", 0, -48, 50, 184],
    ["corner", 190, 140, 20, 20],
  ])
})

test("blocks have the nodes that code looks up by name", async () => {
  const contracts: [string, string[]][] = [
    ["<List name='scroll' height={400} row={<Node name='row' height={50} />} />", ["scroll/view/content/row"]],
    [
      "<Window title='A' tabs height={600} />",
      [
        "imgMask",
        "btnClose",
        "imgTitle/txtTitle",
        "tab/scrollTab/view/content/btnTab/normal/txtName",
        "tab/scrollTab/view/content/btnTab/selected/txtName",
      ],
    ],
    ["<GoodsSlot name='a' named />", ["a/imgFrame", "a/imgIcon", "a/num", "a/txtName"]],
    ["<ResourceStrip />", ["resRoot/resItem/imgIcon", "resRoot/resItem/txtNum", "resRoot/resItem/imgAdd"]],
    [
      "<GuildPinItem editable />",
      ["imgFlag", "imgFrame", "imgMask/imgIcon", "change/pos", "change/rota", "change/0", "change/3"].map(
        path => `GuildPinItem/${path}`,
      ),
    ],
    ["<RedPoint />", ["RedPoint/point", "RedPoint/point1", "RedPoint/txtNum"]],
    ["<Joystick />", ["nodeHandle/nodeShow/nodeBall"]],
    ["<ChatLine />", ["btnChatRoot/name/messageContent/content", "btnChatRoot/name/messageContent/face"]],
    [
      "<PageHelp />",
      ["img", "txtDesc", "btnLeft", "btnRight", "btnClose", "page/pageItem/normal", "page/pageItem/selected"].map(
        path => `view/${path}`,
      ),
    ],
    [
      "<NamePlate />",
      [
        "nodeSelf/node/txtName",
        "nodeSelf/node/nodeActive",
        "nodeSelf/node/nodePb",
        "nodeSelf/imgArrow",
        "nodeSelf/imgTitle/icon/Label",
        "nodeChat/nodeTxt/txtChat",
        "rolemodel",
      ].map(path => `plate/${path}`),
    ],
    [
      "<TaskRow name='row' />",
      ["itemGrid/num", "txtDesc", "ProgressBar/schedule", "btnGet", "btnGo"].map(path => `row/${path}`),
    ],
    ["<PrizeRing />", ["turn/itemRoll/itemGrid0/select", "turn/itemRoll/itemGrid11/light"]],
  ]
  const built = await compilePrefabs(contracts.map(([tsx]) => write(`<Page>${tsx}</Page>`)))
  for (const [i, [tsx, paths]] of contracts.entries()) {
    const { tree, error } = built[i]!
    // A window has its own root node, also within a page.
    const top = tsx.startsWith("<Window") ? tree?.children?.[1] : tree
    // Without a tree every path counts as missing, so a block that fails to compile can't pass.
    const missing = paths.filter(path => !top || !find(top, path))
    // The snippet stands on both sides only so that a failure shows which block it belongs to,
    // together with its error.
    expect([tsx, error, missing]).toEqual([tsx, undefined, []])
  }
})

test("blocks at a page's edges stay there on every phone", async () => {
  const root = await tree(`
    <Page>
      <Sprite name="a" size={50} right={8} top={4} />
      <Sprite name="b" />
      <Column top={100} right={10} width={60} gap={20}>
        <Sprite name="c" size={60} />
        <Sprite name="d" size={40} />
      </Column>
      <Row left={20} right={20} bottom={0}><Sprite name="e" size={40} /><Sprite name="f" size={40} /></Row>
    </Page>`)
  // The first component is the sprite itself; what follows is the placement.
  const widget = (name: string) => find(root, name)!.components!.slice(1)
  expect(widget("a")).toEqual([{ type: "Widget", right: 8, top: 4, belowNotch: true }])
  expect(widget("b")).toEqual([])
  expect(widget("c")).toEqual([{ type: "Widget", right: 10, top: 100, belowNotch: true }])
  // The column's own edges are added up for its children: `d` is 40 wide, centred in 60, so right
  // is 10 + 10 = 20, and top is 100 + 60 + 20 = 180.
  expect(widget("d")).toEqual([{ type: "Widget", right: 20, top: 180, belowNotch: true }])
})

test("replaces English texts by ids, except numbers and texts with a given id", async () => {
  const file = write(
    "<Node width={400}><Label text='Mail' /><Label text='x12' /><Label text='A' LanguageNo={7} /></Node>",
  )
  // The text's length serves as its id, so `Mail` gives 4, and `A` would give 1 if its own 7
  // didn't win.
  const [built] = await compilePrefabs([file], english => english.length)
  const texts = built!.tree!.children!.map(({ components }) => components![0])
  expect(texts).toMatchObject([{ type: "UILabel", LanguageNo: 4 }, { text: "x12" }, { LanguageNo: 7 }])
  // `toMatchObject` ignores additional properties, so a text left beside the id needs its own
  // check.
  expect(texts[0]).not.toHaveProperty("text")
})

test("an error stops only its own file, and names file and line", async () => {
  // In the button's case, 36 is its width of 60 less the 24 that `Button` keeps free around its
  // label. That message names the snippet's tag first and the label's tag within the kit at its
  // end.
  const faults: [string, RegExp][] = [
    ["<Row width={100}>\n<Button />\n</Row>", /View\d+\.prefab\.tsx:3: its children need 208 of 100 in width$/],
    [
      "<Column>\n<Label text='Far too long for this' width={60} /></Column>",
      /:4: "Far too long for this" doesn't fit into 60 x 30$/,
    ],
    [
      "\n<Button text='Far too long for this' width={60} />",
      /prefab\.tsx:4: "Far.* 36 x \d+ \(src.ui.kit.controls\.tsx:\d+\)$/,
    ],
    ["<Label text='Defeat' width={80} />", /:3: "Eine Niederlage" doesn't fit into 80 x 30$/],
    ["<Node>\n<Row</Node>", /:4: /],
    ["<Node>\n{missing}</Node>", /View\d+\.prefab\.tsx:4: missing is not defined/],
  ]
  const files = ["<Node width={5} />", ...faults.map(([tsx]) => tsx)].map(write)
  const [sound, ...broken] = await compilePrefabs(files, undefined, new Map([["Defeat", "Eine Niederlage"]]))
  expect(sound).toMatchObject({ tree: { width: 5 } })
  // The sound file was taken off the front, so the remaining results line up with `faults`.
  for (const [i, [, message]] of faults.entries()) expect(broken[i]!.error).toMatch(message)
})
