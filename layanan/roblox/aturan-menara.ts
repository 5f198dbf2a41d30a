import {
  AKSI_M,
  aksiGratisM,
  aksiMSah,
  aksiTingkatM,
  aturanDuniaM,
  cleanMenaraM,
  type IdAksiMenara,
  komenGabungMn,
  lamaAksiM,
  pesanGiftM,
  pesanGratisM,
  putusanGiftM,
  putuskanTimMn,
  type Sisi,
  sisiKeTim,
  tanggaAksiM,
  tanggaOverlayM,
  timKecilMn,
  timKeSisi,
} from '../../sv-game/shared/menara';
import { memuatKataBersih } from '../../sv-game/shared/roblox/medan';
import { gambarGift } from '../gift';
import type { CaraRoblox, GiliranRoblox, PutusanBayar } from './tipe';

type Pengirim = Pick<Parameters<typeof pesanGiftM>[0], 'nama' | 'roblox' | 'tp' | 'kg' | 'kt'>;

/** The viewer's side after asking for this one. */
function masuk(giliran: GiliranRoblox, sisi: Sisi, cara: string): Sisi {
  const { user, pesan } = giliran;
  const lama = timKeSisi(giliran.tim);
  const putusan = putuskanTimMn(lama ? { sisi: lama } : null, sisi, cara);
  if (lama && putusan !== 'pindah') return lama;
  giliran.tim = sisiKeTim(sisi);
  pesan.push({ t: 'tn_tim', baru: { id: user.id, nama: user.name, av: user.avatar, tim: giliran.tim, cara } });
  return sisi;
}

/** Who has no side yet joins the smaller one. */
function sisiSendiri(giliran: GiliranRoblox): Sisi {
  const { maju, mundur } = giliran.keadaan.tim;
  return masuk(giliran, timKecilMn({ naik: maju.n, turun: mundur.n }), 'otomatis');
}

/** The climb, which two teams play as in tangga. */
export function caraMenara(dokumen: unknown): CaraRoblox {
  const setelan = cleanMenaraM(dokumen);
  const { gratis, donasi, aturan, lain, papan } = setelan;

  /** The side that a donation's message names; none for both. */
  function sisiPesan(teks: string): Sisi | '' {
    const naik = memuatKataBersih(teks, gratis.kataNaik);
    const turun = memuatKataBersih(teks, gratis.kataTurun) || (donasi.kataTurun && memuatKataBersih(teks, donasi.kata));
    if (naik === turun) return '';
    return naik ? 'naik' : 'turun';
  }

  function jalankan(km: IdAksiMenara, n: number, koin: number, isi: Pengirim): PutusanBayar {
    const kuasai = AKSI_M[km].kuasai ? lamaAksiM(km, koin, aturan) * n : 0;
    return {
      aksi: { kind: km, n, mn: pesanGiftM({ ...isi, km, n, koin, aturan }) },
      pop: { km, tangga: tanggaAksiM(km, n, koin, aturan), kuasai },
    };
  }

  return {
    gabung: gratis,
    perluIkut: false,
    nyala: { like: gratis.like.on, follow: gratis.follow.on, share: gratis.share.on },
    likeTiap: gratis.like.tiap,
    batas: {
      follow: gratis.follow.sekali ? 1 : Number.POSITIVE_INFINITY,
      share: Number.POSITIVE_INFINITY,
      per: 'live',
      shareJeda: gratis.share.jeda,
      likeMaksDtk: aturan.likeMaksDtk,
    },
    rpKoin: donasi.rpKoin,
    kata: { maju: gratis.kataNaik, mundur: gratis.kataTurun },
    timGift: (gift) => sisiKeTim(putusanGiftM(setelan, gift, gift.koin).sisi),
    komentar(giliran, teks) {
      // The saved words have no blanks.
      const sisi = komenGabungMn(teks.replace(/\s/g, ''), gratis);
      if (!sisi) return null;
      masuk(giliran, sisi, 'komentar');
      return 'ikut';
    },
    bayar(giliran, gift, run, pesanDonasi) {
      const { sisi, tingkat, koin, koinEfek } = putusanGiftM(setelan, gift, gift.koin);
      const pilihan = pesanDonasi === undefined ? sisi : sisiPesan(pesanDonasi);
      const tp = pilihan ? masuk(giliran, pilihan, 'gift') : sisiSendiri(giliran);
      // By the tier of the streamer's own prices: the coins alone would give that of the default ones.
      const km = aksiTingkatM(pilihan || (lain === 'tim' ? tp : lain), tingkat);
      const kt = giliran.keadaan.koinPenonton(giliran.user.id) + koin * run;
      return jalankan(km, run, koinEfek, { ...giliran.siapa, tp, kg: koin, kt });
    },
    gratis(giliran, jenis, n) {
      const tp = sisiSendiri(giliran);
      const { km, tangga } = aksiGratisM(gratis[jenis], tp);
      return { kind: km, n, mn: pesanGratisM({ ...giliran.siapa, jenis, km, n, tp, tangga }) };
    },
    kelompokLike: (giliran) => aksiGratisM(gratis.like, sisiSendiri(giliran)).sisi,
    uji(kind, n) {
      const km = aksiMSah(kind) ? kind : aksiTingkatM('naik', 1);
      return jalankan(km, n, papan.koin[AKSI_M[km].tingkat - 1], { nama: 'Coba', kg: 0 });
    },
    tangga: () => tanggaOverlayM(setelan, gambarGift),
    aturanDunia: () => aturanDuniaM(aturan),
  };
}
