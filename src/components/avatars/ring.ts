/** Style for a circle of this diameter, with a gold ring around it if `shown`. */
export function ring(diameter: number, shown: boolean) {
  const size = shown ? diameter + 6 : diameter;
  return { width: size, height: size, borderRadius: size / 2, ...(shown && { borderWidth: 3, borderColor: 'gold' }) };
}
