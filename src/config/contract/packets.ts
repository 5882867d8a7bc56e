/** Bytes between the length field and the body of a server packet: the message id and the compression flag. */
export const HEAD_SIZE = 3
