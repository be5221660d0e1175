/** A circle of this diameter, and around it a gold ring if asked. */
export function ring(diameter: number, shown: boolean) {
  const size = shown ? diameter + 6 : diameter;
  return { width: size, height: size, borderRadius: size / 2, ...(shown && { borderWidth: 3, borderColor: 'gold' }) };
}
