/*
 * Extends the shared `PersonRow` with a column for standing, then whatever the caller passes as
 * children, then an optional action button.
 */
import { type Children, Column, type Element, Icon, Label, PersonRow, Row, Token } from "../../../../ui/kit"

/** A member's name, career, donations of this week, and when they were online last. */
export function MemberRow({ acting, children }: { acting?: boolean; children?: Children }): Element {
  // `btnAction` exists only in rows laid out with `acting`, so code that looks it up needs that
  // flag set.
  return (
    <PersonRow about="txtTime" height={104}>
      <Column name="standing" width={150} gap={4}>
        <Label name="txtCareer" size="small" bold color="warm" align="left" width={150} />
        <Row gap={4} width={150} justify="start">
          <Icon glyph="present" size={26} color="coral" />
          <Label name="txtDonate" size="small" align="left" width={80} />
        </Row>
      </Column>
      {children}
      {acting && <Token name="btnAction" glyph="cog" look="quiet" size={64} />}
    </PersonRow>
  )
}
