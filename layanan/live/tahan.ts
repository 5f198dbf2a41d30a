import type { Bernomor, KeadaanLive, PesanGame } from './keadaan';

/** Seconds that the streamer may spend in another app before effects wait for the return. */
export const TENGGANG_DETIK = 30;

/** Likes and follows wait too, but only gifts and donations are counted. */
const efek = ({ isi }: Bernomor<PesanGame>) => isi.t === 'tn_aksi' && !String(isi.ev).startsWith('gratis-');

/**
 * What a live on the phone holds back while its game is out of sight: viewers see the streamer's screen, so an effect
 * played now would be seen by nobody. Nothing is copied, as the live keeps its messages by number anyway.
 */
export function buatTahan(keadaan: KeadaanLive) {
  /** When the game went out of sight, 0 while it shows. */
  let sejak = 0;
  /** The last number that went out before messages were held; none is held at Infinity. */
  let batas = Number.POSITIVE_INFINITY;
  let lewat = 0;

  return {
    get batas() {
      return batas;
    },
    get tersembunyi() {
      return sejak > 0;
    },
    sembunyi(kini: number) {
      sejak ||= kini;
    },
    /** The game shows again: the messages that have waited. */
    tampil() {
      const isi = keadaan.pesanSetelah(batas);
      sejak = 0;
      batas = Number.POSITIVE_INFINITY;
      return isi;
    },
    /** Begins to hold when the game has been away for too long. Forgets what no page may ask for any more. */
    periksa(kini: number) {
      lewat += keadaan.pangkas(kini).filter((satu) => satu.no > batas && efek(satu)).length;
      if (sejak && kini - sejak >= TENGGANG_DETIK * 1000) batas = Math.min(batas, keadaan.wseq);
    },
    /** For the control app: does the game show, how many effects wait, how many came too late to be played. */
    ringkas: () => ({
      terlihat: sejak === 0,
      tunda: keadaan.pesanSetelah(batas).filter(efek).length,
      tundaLewat: lewat,
    }),
  };
}
