/** Who has waited so long, s, keeps his place in a queue: no greater gift passes him. */
export const sudahLama = ({ tunggu }: { tunggu: number }): boolean => tunggu > 15;
