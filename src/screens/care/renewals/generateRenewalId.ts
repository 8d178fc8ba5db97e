/** Four hexadecimal digits that are not in use. The phone chooses the id, and an existing one would overwrite
 * that renewal. */
export function generateRenewalId(taken: object): string {
  const id = Math.floor(Math.random() * 0x10000)
    .toString(16)
    .padStart(4, '0')
  return id in taken ? generateRenewalId(taken) : id
}
