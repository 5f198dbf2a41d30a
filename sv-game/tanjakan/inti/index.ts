import type { IntiTanjakan, KaitTampilan, KonteksInti, OpsiInti } from '../tipe';

/** Fuel that a can on the road holds. */
export const BENSIN_JERIKEN = 25;

const belum = (): never => {
  throw new Error('in work');
};
export const buatIntiTanjakan = (
  _opsi: OpsiInti,
  _buatKait: (konteks: KonteksInti) => KaitTampilan = () => ({}),
): IntiTanjakan => belum();
