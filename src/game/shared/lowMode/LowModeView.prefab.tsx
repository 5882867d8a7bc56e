/*
 * Builds the node tree that `LowModeView` loads and drives: a camera, a background, the battery
 * display, the clock with the chapter title, and the slider that ends the mode. The view finds
 * nodes by path, such as `content/sliderUnlock` or `charge/Bar`, so a renamed or moved node must
 * change there too. Ghosts and dust clouds are placed by their share of the slider's width, and
 * the view switches them by index as the handle moves.
 */
import { Icon, Label, Node, Plain, Sprite } from "../../../ui/kit"

/**
 * Each ghost stands a little to the right of the progress at which the view hides it: the first is
 * at 0.24 and disappears once progress passes 0.2. The index becomes the node's name, so the
 * view's `ghosts` needs the same count and order.
 */
const ghostAt = [0.24, 0.36, 0.5, 0.66]
/**
 * These shares equal the view's `hits`, so a cloud appears where the handle is at that moment.
 */
const hitAt = [0.2, 0.354, 0.65]
/**
 * The view's `BAR.width` repeats this number and must change with it.
 */
const wide = 582
/**
 * Turns a share of the bar into an x measured from its centre: 0 gives -291, 0.5 gives 0 and 0.65
 * gives about 87.
 */
const place = (share: number) => wide * (share - 0.5)

/** The power-saving screen. It has its own camera, because the interface isn't drawn meanwhile. */
export default (
  <Node width={720} height={1280} components={[{ type: "BlockInput" }]}>
    <Node name="camera" width={0} height={0} components={[{ type: "Camera", priority: 30, layers: [] }]} />
    <Sprite
      name="imgBg"
      width={720}
      height={1280}
      picture="kit/plain-8/2A2140"
      components={[{ type: "Widget", left: 0, right: 0, top: 0, bottom: 0 }]}
    />
    <Sprite size={420} y={300} picture="kit/rays-420/4A3C6E" opacity={0.5} />
    <Icon glyph="moon" size={150} color="FFE9B0" y={300} />
    <Node name="charge" width={150} height={40} x={262} y={560} components={[{ type: "Widget", top: 40, right: 24 }]}>
      <Sprite width={72} height={34} x={-36} picture="kit/ring-10/white" />
      <Plain width={8} height={16} x={5} look="white" radius={4} />
      <Plain name="Bar" width={60} height={22} x={-36} anchorX={0} look="go" radius={6} />
      <Label name="txtCharge" bold color="white" align="left" width={72} x={48} />
    </Node>
    <Node name="content" width={720} height={900}>
      <Label text="Server time" color={0x8f80b8} width={600} y={176} />
      <Label name="txtTime" fontSize={120} bold color="white" width={600} y={90} />
      <Node name="title" width={600} height={64} y={-16}>
        <Label name="txtChapter" size="name" color={0xc9bbe8} width={600} />
      </Node>
      <Label text="The fight goes on while you rest" color={0x8f80b8} width={600} y={-72} />
      <Node name="sliderUnlock" width={wide} height={92} y={-330} components={[{ type: "Slider", progress: 0 }]}>
        <Sprite name="bg" width={wide + 40} height={100} picture="kit/well-46/4A3C6E" />
        <Plain name="Bar" width={wide} height={92} anchorX={0} look="violet" radius={46} opacity={0.7} />
        <Node name="gost" width={wide} height={92}>
          {ghostAt.map((at, i) => (
            <Icon name={String(i)} glyph="ghost" size={52} x={place(at)} opacity={0.85} />
          ))}
        </Node>
        <Node name="gostHit" width={wide} height={92}>
          {hitAt.map((at, i) => (
            <Icon name={String(i)} glyph="dust-cloud" size={44} color="C9BBE8" x={place(at)} y={58} active={false} />
          ))}
        </Node>
        <Label name="action_slider" text="Almost there!" bold color="gold" width={400} y={92} active={false} />
        <Node name="Handle" width={104} height={104} x={-wide / 2}>
          <Sprite size={104} picture="kit/token-104/gold" solid />
          <Icon name="action_run" glyph="sprint" size={64} color="dark" y={4} active={false} />
          <Icon name="action_idle" glyph="sleepy" size={64} color="dark" y={4} />
        </Node>
      </Node>
      <Label text="Slide to return" size="name" color="white" width={500} y={-420} />
    </Node>
  </Node>
)
