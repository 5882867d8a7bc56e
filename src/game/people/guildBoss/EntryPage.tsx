import {
  type Children,
  CloseButton,
  type Element,
  HelpButton,
  type Look,
  Node,
  Page,
  Sheet,
  Sprite,
  Title,
} from "../../../ui/kit"

/** Width of the rows in the panel. */
export const WIDE = 660

/** The layout of a boss's entry page: the `title`, the boss on its `stage`, and the `panel` below. */
export function EntryPage({ land, rays, height, onStage, children }: EntryPageProps): Element {
  return (
    <Page background={`scenery/${land}/page`}>
      <Title name="title" width={500} top={28} />
      <CloseButton right={12} top={18} />
      <HelpButton size={68} left={14} top={20} />
      <Node name="stage" width={720} height={920 - height} y={30 + height / 2}>
        <Sprite size={560} picture={`kit/rays-560/${rays}`} opacity={0.35} y={height / 2 - 180} />
        <Node name="model" width={10} height={10} bottom={85} />
        {onStage}
      </Node>
      <Sheet name="panel" left={0} right={0} bottom={0} height={height} look="paper" radius={36} foot solid>
        {children}
      </Sheet>
    </Page>
  )
}

interface EntryPageProps {
  land: string
  /** Colour of the rays behind the boss. */
  rays: Look
  /** Height of the panel. */
  height: number
  onStage?: Children
  children: Children
}
