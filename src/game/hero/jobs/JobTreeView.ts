/*
 * Connects the nodes of the tree with their jobs. `onInit` reads the job from each node's name and
 * keeps the pairs in `#nodes`; `onAfterOpen` follows the hero's job back to its beginnings, then
 * sets the marks, portraits and highlighted connections and scrolls to the current job. A tap on a
 * node goes to `#explain`, which also opens and closes the card over the tree.
 */
import { Texts } from "../../../../build/generated/texts"
import { FixMath } from "../../../base/FixMath"
import { format } from "../../../base/format"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Clip } from "../../../engine/components/Clip"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { type Node, NodeEvent } from "../../../engine/Node"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { IconAseetType } from "../../../ui/widgets/ItemIcon"
import { JobInfoPanel } from "./public/JobInfoPanel"
import { type Job, showJobPicture } from "./public/JobPicture"

interface TreeNode {
  node: Node
  job: Job
  female: boolean
}

/** Nodes with higher numbers show the female picture. Their number is the job's id with one more digit. */
const LAST_JOB = 2000
const TIERS = 6
/** Where the hero's job is placed when the tree opens, from the top of the visible part. */
const FROM_TOP = 454

/** Shows the tree of all jobs, and highlights those that the hero has had. */
export class JobTreeView extends BaseView {
  readonly #nodes: TreeNode[] = []
  readonly #panel = new JobInfoPanel()

  override onInit(): void {
    for (const path of ["overlay/mask", "overlay/card/btnClose"]) this.onClick(path, () => this.#explain(null))
    this.#panel.init(this.need("overlay/card/info"), this)
    for (const node of this.need("scroll/view/content/nodes").children) {
      const number = Number(node.name)
      // Name `14112` is above the limit and gives job 1411 with the female picture, while `1411`
      // is below it and is the id itself.
      const female = number > LAST_JOB
      const job = configJobs.getDataByKey(female ? Math.floor(number / 10) : number)
      if (!job) continue
      const entry = { node, job, female }
      this.#nodes.push(entry)
      need(node, "plate/txtName", Label).text = job.name
      this.onClick(node, () => this.#explain(entry))
    }
    for (let tier = 1; tier <= TIERS; tier++) {
      const label = this.findChildComponent(`tiers/strip/txtTier${tier}`, Label)
      // The levels start at index 0, so tier 1 reads the first entry. The last tier shows a word
      // instead of a level.
      const level = ConfigGlobal.transfer_job_level[tier - 1]
      if (label) label.text = tier < TIERS ? format("Lv.%s", level) : GetLanguage(Texts.Awakened)
    }
    const scroll = this.need("scroll", ScrollView)
    scroll.node.on(NodeEvent.Scrolling, () => {
      // The strip is anchored at its left edge, so at offset 0 it starts at the left edge of
      // `tiers`. With a width of 656 and an offset of 100, x is -328 - 100 = -428.
      this.need("tiers/strip").x = -this.need("tiers").width / 2 - scroll.offsetX
    })
  }

  override onAfterOpen(): void {
    this.#explain(null)
    // The hero's job comes first, then its predecessors. The walk ends at a job without
    // `front_job` or without a config row, and `includes` stops it if the links form a circle.
    const path: number[] = []
    for (
      let id = ISN("RoleDataCache").GetJob();
      id && !path.includes(id);
      id = configJobs.getDataByKey(id)?.front_job ?? 0
    )
      path.push(id)
    for (const { node, job, female } of this.#nodes) {
      const isHere = job.id === path[0]
      need(node, "sel1").active = isHere
      need(node, "plate/sel2").active = isHere
      const isOpen = job.unlock === 1
      need(node, "holder").active = isOpen
      need(node, "shadow").active = !isOpen
      if (isOpen) showJobPicture(this, need(node, "holder/imgJob", Sprite), job, female)
      else
        this.loadIcon(
          need(node, "shadow/imgJob", Sprite),
          "icon_job",
          "job_shadow",
          undefined,
          IconAseetType.ICON_SPRITE,
        )
    }
    // Connections are named "from-to". Those between the hero's earlier jobs are highlighted.
    for (const light of this.need("scroll/view/content/lights").children) {
      const [from, to] = light.name.split("-").map(Number)
      // If the later job is on the path and the earlier one is its direct predecessor, that one is
      // on the path too.
      light.active = path.includes(to!) && configJobs.getDataByKey(to!)?.front_job === from
    }
    // For a job with two pictures this finds the female node, the right one of the pair.
    const here = this.#nodes.findLast(({ job }) => job.id === path[0])
    if (here) this.#scrollTo(here.node)
  }

  /** Scrolls to a node, as far as the tree's edges allow. */
  #scrollTo({ x, y }: Node): void {
    const scroll = this.need("scroll", ScrollView)
    // Node positions count from the centre of the content, while offsets count from its top left
    // corner. A tier 2 job lies 558 from the left edge, so centring it in a window of 656 needs an
    // offset of 558 - 328 = 230.
    const { width, height } = scroll.content!
    const window = scroll.content!.parent!
    // If the content is smaller than the window, `most` would be negative; the limit of 0 keeps
    // the range valid.
    const within = (value: number, most: number) => FixMath.clamp(value, 0, Math.max(most, 0))
    scroll.scrollToOffset(
      {
        x: within(width / 2 + x - window.width / 2, width - window.width),
        y: within(height / 2 - y - FROM_TOP, height - window.height),
      },
      0,
    )
  }

  /**
   * Opens the card for a job, or closes it for null. A locked job gives a hint and leaves the
   * overlay as it was.
   */
  #explain(entry: TreeNode | null): void {
    if (entry && !entry.job.unlock) {
      tip(Texts.NotAvailableYet)
      return
    }
    this.need("overlay").active = !!entry
    // The card has a close button of its own.
    this.need("btnClose").active = !entry
    if (!entry) return
    this.#panel.show(entry.job, entry.female)
    this.need("overlay/card", Clip).play()
  }
}
