import { deployment } from "../base/deployment"
import { md5 } from "../base/md5"

type Fields = readonly (readonly [key: string, value: string | number])[]

/** The fields in their order, and behind them the makers' signature of all values, which are taken by the order of keys. */
export function signedQuery(fields: Fields): string {
  const inOrder = [...fields].sort(([a], [b]) => (a < b ? -1 : 1))
  return queryOf([...fields, ["ticket", sign(...inOrder.map(([, value]) => value))]])
}

export function sign(...values: (string | number)[]): string {
  return md5(values.join("") + deployment.signingKey)
}

export function queryOf(fields: Fields): string {
  return fields.map(([key, value]) => `${key}=${encodeURIComponent(value)}`).join("&")
}
