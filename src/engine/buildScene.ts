import { Camera } from "./components/Camera"
import "./components"
import type { Node } from "./Node"
import { instantiate, type PrefabNode } from "./Prefab"
import { sceneRoot } from "./scene"
import { stage } from "./stage"

const interfaceLayer = "UI_2D"
const fill = { type: "Widget", left: 0, right: 0, top: 0, bottom: 0 } as const
/** Pop-ups have the size of a short phone. The cover must reach well beyond them. */
const cover = { type: "Widget", left: -1000, right: -1000, top: -1000, bottom: -1000 } as const

const layer = (name: string): PrefabNode => ({ name, components: [fill] })
const camera = (name: string, priority: number, layers: string[]): PrefabNode => ({
  name,
  components: [{ type: "Camera", priority, layers }],
})
const audioSource = (name: string): PrefabNode => ({ name, components: [{ type: "AudioSource" }] })

/** The fixed nodes of the scene. Later layers are drawn over earlier ones. */
const tree: PrefabNode[] = [
  { name: "BattleRoot", children: [camera("BattleCamera", 1, ["default"])] },
  // Away from the battle, so that the battle camera doesn't show it. Scenes rely on this position.
  { name: "SceneRoot", x: -2000, children: [camera("SceneCamera", 2, ["default"])] },
  {
    name: "UIRoot",
    layer: interfaceLayer,
    width: stage.width,
    height: stage.height,
    children: [
      camera("UICamera", 10, [interfaceLayer]),
      layer("BattleView"),
      layer("NormalView"),
      layer("TopView"),
      layer("GuideView"),
      layer("ReconnectView"),
      layer("FirstLoading"),
      // Copied behind every pop-up, where it catches taps outside the pop-up.
      { name: "Block", active: false, components: [cover, { type: "BlockInput" }] },
    ],
  },
  { name: "Launch", children: [audioSource("Music"), audioSource("Sound"), audioSource("GuideSound")] },
]

/** Rebuilds the scene and returns its root. */
export function buildScene(): Node {
  sceneRoot.removeAllChildren()
  for (const root of tree) sceneRoot.addChild(instantiate(root))
  fitToStage()
  stage.on("resize", fitToStage)
  return sceneRoot
}

function fitToStage(): void {
  sceneRoot.find("UIRoot")!.setSize(stage.width, stage.height)
  for (const path of ["UIRoot/UICamera", "BattleRoot/BattleCamera"])
    sceneRoot.find(path)!.get(Camera)!.orthoHeight = stage.height / 2
}
