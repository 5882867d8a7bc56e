import { deployment } from "../base/deployment"
import { md5 } from "../base/md5"

type Fields = readonly (readonly [key: string, value: string | number])[]

/** Returns the fields as a query string, followed by "ticket": the signature of the values, sorted by their keys. */
export function signedQuery(fields: Fields): string {
  const sorted = [...fields].sort(([a], [b]) => (a < b ? -1 : 1))
  return queryOf([...fields, ["ticket", sign(...sorted.map(([, value]) => value))]])
}

export function sign(...values: (string | number)[]): string {
  return md5(values.join("") + deployment.signingKey)
}

export function queryOf(fields: Fields): string {
  return fields.map(([key, value]) => `${key}=${encodeURIComponent(value)}`).join("&")
}
