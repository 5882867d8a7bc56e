import { format } from "../../base/format"

/** Inserts a name into a text. If the text has no placeholder, the name is put before it. */
export function withName(text: string, name: string): string {
  return text.includes("%s") ? format(text, name) : name + text
}
