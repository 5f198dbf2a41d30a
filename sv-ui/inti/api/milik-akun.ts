const pelepas = new Set<() => void>();

/** For what belongs to the account and lives outside the store: `lepas` drops it. Called where that is made. */
export const saatLepasAkun = (lepas: () => void): void => void pelepas.add(lepas);

/** The account has signed out, or another has taken its place. */
export function lepaskanMilikAkun(): void {
  for (const lepas of pelepas) lepas();
}
