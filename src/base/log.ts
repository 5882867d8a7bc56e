/** Logging. Listeners of exceptions send reports and fill the developers' log view. */

type ExceptionListener = (text: string, tag: string) => void

const exceptionListeners: ExceptionListener[] = []

export function printLog(message: unknown, ...values: unknown[]): void {
  console.info(message, ...values)
}

export function printLogDebug(message: unknown, ...values: unknown[]): void {
  console.debug(message, ...values)
}

export function printLogWarn(message: unknown, ...values: unknown[]): void {
  console.warn(message, ...values)
}

export function printLogErr(message: unknown, ...values: unknown[]): void {
  console.error(message, ...values)
}

/** Logs an error that was caught, and passes it to the listeners. `tag` says where it happened. */
export function printLogException(error: unknown, tag = "exception"): void {
  const text = error instanceof Error && error.stack ? `${error}\n${error.stack}` : String(error)
  printLogErr(`${text}\n${tag}`)
  for (const listener of exceptionListeners) listener(text, tag)
}

export function onException(listener: ExceptionListener): void {
  exceptionListeners.push(listener)
}
