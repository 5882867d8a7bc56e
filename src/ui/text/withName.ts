import { format } from "../../base/format"

/** A text about something named; one without a place for the name follows it. */
export function withName(text: string, name: string): string {
  return text.includes("%s") ? format(text, name) : name + text
}
