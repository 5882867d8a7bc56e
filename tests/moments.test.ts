/*
 * Follows posts through the client's views to the service behind them, and then checks that
 * service directly: which picture addresses it accepts, which requests it answers and which
 * pictures it keeps. The long first test is one continuous session. Its steps build on each other,
 * since likes, drafts and opened subviews carry over to the next ones, so their order matters. The
 * last two tests need no client, only a world with heroes in it.
 */
import { afterEach, expect, it } from "vitest"
import { deployment } from "../src/base/deployment"
import { md5 } from "../src/base/md5"
import type { EditBox } from "../src/engine/components/EditBox"
import type { ScrollView } from "../src/engine/components/ScrollView"
import { type Moments, momentsAddress } from "../world/http/moments"
import { momentsIn } from "../world/http/momentsIn"
import { answerPictures, isPicture } from "../world/http/pictures"
import { albumOf } from "../world/wedding/album"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, part, tap, tapOn, textOf, view, yes } from "./harness/screen"

let play: Play
afterEach(() => play?.stop())

const window = view("CircleOfFriendsView")
const first = `${window}/main/scroll/view/content/0`

it("reads, likes, comments, follows, writes and deletes posts", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { realm } = client
  await play.run(2)
  // The second argument supplies a missing record. Here it fails the test, so this must only be
  // called after a view has used the service.
  const moments = () => play.world.store.shared<Moments>("moments", () => expect.fail("the service wasn't used"))
  realm.uiMgr.openView("CircleOfFriendsView")
  await play.until("posts", () => isShown(client, `${first}/txtText`))
  await play.run(0.5)
  const english = textOf(client, `${first}/txtText`)
  play.player.saved.language = "de"
  // The language is changed on the server while the view is open, and the posts are compared only
  // after it was reopened and has loaded them again.
  realm.uiMgr.close("CircleOfFriendsView")
  await play.run(0.5)
  realm.uiMgr.openView("CircleOfFriendsView")
  await play.until("the posts in German", () => textOf(client, `${first}/txtText`) !== english)
  await play.run(0.5)

  const likes = Number(textOf(client, `${first}/bar/btnLike/txtNum`))
  tap(client, `${first}/bar/btnLike`)
  await play.until("the like", () => textOf(client, `${first}/bar/btnLike/txtNum`) === `${likes + 1}`)
  // A quick second tap doesn't withdraw the like.
  tapOn(client, `${first}/bar/btnLike`)
  await play.run(0.5)
  expect(textOf(client, `${first}/bar/btnLike/txtNum`)).toBe(`${likes + 1}`)
  tap(client, `${first}/author/btnFollow`)
  await play.until("the followed author", () => moments().follows[play.player.id]?.length === 1)

  tap(client, `${first}/bar/btnComment`)
  await play.run(0.5)
  const comment = view("CircleOfFriendsCommentView")
  part<EditBox>(client, `${comment}/EditBox`, "maxLength")!.text = "Mine, too"
  // A refused comment stays in the window.
  play.world.command(play.player, "silence 3")
  await play.run(0.5)
  tap(client, `${comment}/btnSend`)
  // This wait outlasts the silence. The second tap sends whatever the box still holds, so the
  // comment can only arrive if the refusal left the text in place.
  await play.run(3)
  tap(client, `${comment}/btnSend`)
  await play.until("the comment", () => textOf(client, `${first}/latest/txtLatest`)?.includes("Mine, too"))

  // A comment that isn't sent doesn't appear under another post.
  tap(client, `${window}/main/scroll/view/content/1`)
  await play.run(0.5)
  // The window uses the same edit box for each post. That is why this reference still serves for
  // the check after another post is opened, and why the draft has to be cleared.
  const box = part<EditBox>(client, `${window}/message/write/EditBox`, "maxLength")!
  box.text = "For this post only"
  tap(client, `${window}/message/btnClose`)
  await play.run(0.5)

  // Open the post, then its author, and go back.
  tap(client, first)
  await play.until("all comments", () => isShown(client, `${window}/message/scroll/view/content/1/comment`))
  expect(box.text).toBe("")
  await play.run(0.3)
  // Row 0 of this list is the post itself and the comments start at row 1.
  tap(client, `${window}/message/scroll/view/content/0/post/author/head`)
  await play.until("the author", () => isShown(client, `${window}/other/card`))
  expect(textOf(client, `${window}/other/card/btnFans/txtNum`)).not.toBe("0")
  // Open a post, then the author of a comment. The post still works afterwards.
  await play.until("their posts", () => isShown(client, `${window}/other/scroll/view/content/0/txtText`))
  await play.run(0.3)
  tap(client, `${window}/other/scroll/view/content/0`)
  const commenter = `${window}/message/scroll/view/content/2/comment/author/head`
  await play.until("its comments", () => isShown(client, commenter))
  await play.run(0.3)
  tap(client, commenter)
  await play.until("the author of the comment", () => isShown(client, `${window}/other/card`))
  tap(client, `${window}/other/btnClose`)
  await play.run(0.3)
  const like = `${window}/message/scroll/view/content/0/post/bar/btnLike`
  const liked = textOf(client, `${like}/txtNum`)
  tap(client, like)
  // An earlier visit may have left the post liked or not, so the number may go either way. It only
  // has to change.
  await play.until("the changed like", () => textOf(client, `${like}/txtNum`) !== liked)
  tap(client, `${window}/message/btnClose`)
  await play.run(0.3)

  tap(client, `${window}/main/bottom/1`)
  await play.run(0.5)
  tap(client, `${window}/main/btnAdd`)
  await play.run(0.5)
  const editor = view("CircleOfFriendsEditView")
  const write = () => part<EditBox>(client, `${editor}/EditBox`, "maxLength")!
  tap(client, `${editor}/btnPhoto`)
  await play.run(0.5)
  tap(client, yes)
  await play.until("the picture", () => isShown(client, `${editor}/btnPhoto/picture`))
  write().text = "Hello, [b]paper[/b] <color=#ff0000>world</color>"
  tap(client, `${editor}/btnSend`)
  // The post is recognised by the tag in its text, so this also checks that typed markup survives
  // the sending.
  await play.until("the own post", () => textOf(client, `${first}/txtText`)?.includes("<color"))
  expect(isShown(client, `${first}/photo`)).toBe(true)
  // A bot reacts to it.
  await play.run(40, 0.5)
  // Switching to the other tab and back loads the list again, which brings in the numbers that
  // changed meanwhile.
  tap(client, `${window}/main/bottom/0`)
  await play.run(0.5)
  tap(client, `${window}/main/bottom/1`)
  await play.until("the comment of a bot", () => textOf(client, `${first}/bar/btnComment/txtNum`) === "1")
  expect(textOf(client, `${first}/bar/btnLike/txtNum`)).toBe("3")
  tap(client, `${first}/author/btnMore`)
  await play.run(0.5)
  tap(client, `${view("CircleOfFriendsOperateView")}/panel/btnDelete`)
  await play.until("the empty list", () => isShown(client, `${window}/main/nodeEmpty`))
  // The post has to be gone from the service too, and not just from the list on the screen.
  expect(moments().posts.some(({ role_id }) => role_id === play.player.id)).toBe(false)
  // After all the ways into posts and authors and back, no subview may be left in the list.
  expect(realm.uiMgr.getOpenView("CircleOfFriendsView")!.showViewList).toEqual([])
})

it("stops the wheel of places at a place when a touch interrupts its movement", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  await play.run(2)
  client.realm.uiMgr.openView("CircleOfFriendsPosView")
  await play.run(1.5)
  const wheel = `${view("CircleOfFriendsPosView")}/wheel/scroll`
  const offset = () => part<ScrollView>(client, wheel, "inertia")!.offsetY
  const rows = `${wheel}/view/content`
  const before = offset()
  // Rows are 51 high and row 4 is chosen at offset 0, so an offset of 102 means row 6. The target
  // lies three rows away, downwards from row 6 or less and upwards otherwise: 6 leads to 9, and 7
  // to 4. The wheel must be at rest before this, or the row would be a fraction.
  const chosen = 4 + before / 51
  const other = chosen > 6 ? chosen - 3 : chosen + 3
  tap(client, `${rows}/${other}`)
  await play.run(0.1)
  // Makes sure that the touch really comes between two places. Otherwise the final check would
  // prove nothing.
  expect(offset() % 51).not.toBeCloseTo(0)
  tapOn(client, `${rows}/${other}`)
  await play.run(1)
  expect(offset()).not.toBeCloseTo(before)
  // The wheel has left its old place and rests on a multiple of 51, whichever place that is.
  expect(offset() % 51).toBeCloseTo(0)
})

it("rejects pictures at foreign addresses", () => {
  // An own address is a plain file name in the photos folder. Starting with that folder isn't
  // enough, as the path with dots leads out of it. The extremely long name is refused as well, and
  // is cut to 60 characters in the test's message.
  for (const [address, isOwn] of [
    ["photos/0123abcd.png", true],
    ["photos/anna-1700000000000.jpg", true],
    ["https://elsewhere.example/photos/a.png", false],
    ["//elsewhere.example/photos/a.png", false],
    ["photos/../m/key.png", false],
    [`photos/${"a".repeat(1_000_000)}.png`, false],
  ] as const)
    expect(isPicture(address), address.slice(0, 60)).toBe(isOwn)
})

it("accepts only recent, signed requests of the player to whom the address belongs", async () => {
  play = await Play.start()
  const { world } = play
  const [anna, ben] = [world.addHero("anna"), world.addHero("ben")]
  const address = momentsAddress(anna)
  const ask = async (changes: object = {}, url = address, key = deployment.momentsKey) => {
    const fields = { role_id: anna.id, target_id: ben.id, time: world.seconds(), ...changes }
    // The signature covers the values in the order of the fields. Overriding a field through
    // `changes` keeps its position, so changed requests are still signed correctly.
    const body = JSON.stringify({ ...fields, sign: md5(Object.values(fields).join("") + key) })
    return (await fetch(`${url}/pyq/get_role`, { method: "POST", body })).status
  }
  // Each refused request differs from the accepted one in a single point: the player, the time,
  // the address or the key. A 403 can therefore be traced to that one check.
  expect([
    await ask(),
    await ask({ role_id: ben.id }),
    await ask({ time: world.seconds() - 3600 }),
    await ask({}, `${world.address}/m/${"0".repeat(32)}`),
    await ask({}, address, "another key"),
  ]).toEqual([200, 403, 403, 403, 403])
})

it("keeps the pictures of heads, profiles and weddings, and the last 20 others", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  const query = new URLSearchParams({ file_key: "photo", sign: md5(deployment.signingKey) })
  // Base64 can contain +, / and =, which have a meaning in form data. URLSearchParams escapes
  // them, so the picture arrives unchanged.
  const body = new URLSearchParams({ photo: Buffer.from([137, 80, 78, 71]).toString("base64") }).toString()
  const upload = (): string =>
    JSON.parse(String(answerPictures(world, "/sdk/game/upload_img", query, body)!.body)).content.url
  // The same bytes are uploaded five times, and each upload must get an address of its own. Five
  // are below the limit, so nothing is dropped before the first three are put to use.
  const pictures = Array.from({ length: 5 }, upload)
  const [head, profile, wedding, oldest, next] = pictures as [string, string, string, string, string]
  hero.data("role").headUrl = head
  hero.data("photos").photos.push({ id: 1, pos: 1, url: profile, state: 0 })
  albumOf(world).push({ wedding: 1, photo: wedding, word: "", time: 0, couple: [] })
  const [first, second] = momentsIn(world).posts
  // Use in a post doesn't protect a picture, unlike use as a head, in a profile or in a wedding
  // album.
  Object.assign(first!, { photo: oldest, moment: "Look at this" })
  Object.assign(second!, { photo: next })
  // With `oldest` and `next` this makes 2 + 19 = 21 unprotected pictures, one above the limit of
  // 20. Only `oldest` has to go.
  for (let i = 0; i < 19; i++) upload()
  expect(pictures.map(url => !!answerPictures(world, `/${url}`, query, ""))).toEqual([true, true, true, false, true])
  // A post without its picture keeps its text.
  expect([first, second]).toMatchObject([{ photo: "", moment: "Look at this" }, { photo: next }])
})
