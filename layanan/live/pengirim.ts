import type { CaraGabung } from '../../sv-game/shared/live/pesan';
import { aman } from '../aman';
import { denganGambar } from '../gift';
import type { LayananSetelan } from '../setelan';
import type { Siaran } from '../siaran';
import { efek, type KeadaanLive, type Langkah, type PesanLive } from './keadaan';
import { ditahan, type Live } from './sesi';

/** The ribbon that tells of late effects stays about as long as they take: a gift's pushers come 0.2 s apart. */
const PITA_TUNDA_MS = { sedikit: 3000, per: 200, maks: 20_000 };

const TANPA_ANGGOTA: KeadaanLive['tim'] = { maju: { n: 0, akhir: [] }, mundur: { n: 0, akhir: [] } };

const perintahHost = (pesan: PesanLive): pesan is Extract<PesanLive, { t: 'tn_cmd' }> => pesan.t === 'tn_cmd';

/** The way from a live to its game windows: what counts is written into the log first, and waits while nobody sees it. */
export function buatPengirim(siaran: Siaran, setelan: LayananSetelan) {
  /** Team messages carry the join words and the state of both teams beside what changed. */
  function lengkapi(akun: string, game: string, pesan: PesanLive, tim = TANPA_ANGGOTA): PesanLive {
    const main = pesan.t === 'tn_tim' && setelan.main(akun, game);
    if (!main) return pesan;
    const { komentar, kataMaju, kataMundur, like, likeTiap } = main.gabung;
    const [maju, mundur] = [denganGambar(main.giftUtama('maju')), denganGambar(main.giftUtama('mundur'))];
    const cara: CaraGabung = {
      komentar,
      kataMaju,
      kataMundur,
      giftMaju: maju.gift,
      giftMundur: mundur.gift,
      imgMaju: maju.img,
      imgMundur: mundur.img,
      likeTiap: like ? likeTiap : 0,
    };
    return { ...pesan, on: true, cara, ...tim };
  }

  /** To the windows of a game, also without a live. */
  function kirimKe(akun: string, game: string, pesan: readonly PesanLive[], tim?: KeadaanLive['tim']) {
    const lengkap = pesan.map((isi) => lengkapi(akun, game, isi, tim));
    siaran.kirimGame(akun, game, lengkap);
  }

  const kirim = ({ sesi, keadaan }: Live, pesan: readonly PesanLive[]) =>
    kirimKe(sesi.akun, sesi.gameId, pesan, keadaan.tim);

  /** On a full disk the show goes on: what could not be kept is still played. */
  const catat = aman((live: Live, langkah: Langkah) => {
    const { seq, wseq } = live.keadaan;
    const sebelum = live.tertulis;
    if (sebelum === 'macet') live.catatan.tambah({ b: 'nomor', seq, wseq });
    live.tertulis = 'macet';
    live.catatan.tambah(langkah);
    live.tertulis = sebelum === 'utuh' ? 'utuh' : 'bolong';
  });

  function jalankan(live: Live, langkah: Langkah) {
    catat(live, langkah);
    const hasil = live.keadaan.terapkan(langkah);
    live.berubah = true;
    // The streamer's own commands don't wait. They go without a number, which would run ahead of what does.
    kirim(live, ditahan(live) ? hasil.game.filter(perintahHost).map(({ wseq, ...isi }) => isi) : hasil.game);
    return hasil;
  }

  /** Viewers see the game again: what has waited is played now, and they are told so. */
  function lepaskan(live: Live) {
    const kini = live.jam();
    const menunggu = live.keadaan.pesanSetelah(live.keadaan.batas).filter(({ isi }) => !perintahHost(isi));
    jalankan(live, { b: 'tahan', at: kini, on: false });
    const banyak = menunggu.filter(({ isi }) => efek(isi)).length;
    if (banyak > 0) {
      const { sedikit, per, maks } = PITA_TUNDA_MS;
      const pita = (putar: boolean) => kirim(live, [{ t: 'tn_tunda', putar }]);
      pita(true);
      setTimeout(aman(pita), Math.min(maks, sedikit + per * banyak), false).unref();
    }
    const susulan = menunggu.map(({ at, isi }): PesanLive => ({ ...isi, umurMs: kini - at }));
    // The join words may have changed in the meantime.
    kirim(live, [{ t: 'tn_tim' }, ...susulan]);
  }

  return { lengkapi, kirim, kirimKe, jalankan, lepaskan };
}

export type Pengirim = ReturnType<typeof buatPengirim>;
