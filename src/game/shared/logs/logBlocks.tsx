import { type Children, type Element, Empty, Head, Label, List, Node, Sheet, Slip, Tabs } from "../../../ui/kit"
import { Panel } from "../blocks"

const PAGE = { width: 652, height: 744 }

/** A panel with the pages of a log. Its view extends `LogView`. */
export function LogPanel({ title }: { title: string }): Element {
  return (
    <Panel still title={title} height={984}>
      <Tabs width={640} tab={308} />
      <Node name="container" {...PAGE} />
    </Panel>
  )
}

/** A page of a log: the list `scroll`, and `nodeEmpty` for an empty list. */
export function LogPage({ row, none, glyph }: { row: Element; none: string; glyph: string }): Element {
  return (
    <Node {...PAGE}>
      <List name="scroll" {...PAGE} row={row} />
      <Empty text={none} glyph={glyph} />
    </Node>
  )
}

/** A log entry: `head`, `txtName`, `txtTime`, `txtDesc`, `imgNew`, and room for `tools` buttons at the right. */
export function LogEntry({ tools = 1, children }: { tools?: number; children: Children }): Element {
  return (
    <Sheet name="itemLog" height={136}>
      <Head size={84} level left={16} top={24} />
      <Label name="txtName" bold align="left" left={116} width={270} top={12} />
      <Label name="txtTime" size="small" color="soft" align="right" right={20} width={200} top={16} />
      <Label name="txtDesc" align="left" lines={2} left={116} right={28 + 72 * tools} top={46} height={62} />
      {children}
      <Slip text="New" width={68} left={-4} top={-10} />
    </Sheet>
  )
}
