import { modulGerobak, modulJelajah, modulLari, modulSultanbola } from '../../sv-game/shared/roblox';
import { memuatKataBersih } from '../../sv-game/shared/roblox/medan';
import type { DefinisiGameRoblox, SetelanRoblox, SisiRoblox } from '../../sv-game/shared/roblox/tipe';
import { gambarGift } from '../gift';
import type { GiftMasuk } from '../live/aturan-game';
import type { CaraRoblox, IsiAksi } from './tipe';

// The four games in which every viewer plays for himself. A streak's run multiplies the effect, never the coins that
// choose the tier.

interface Beda
  extends Pick<CaraRoblox, 'gratis' | 'komentar'>,
    Partial<Pick<CaraRoblox, 'perluIkut' | 'batas' | 'aturanDunia'>> {
  /** `sisi` is for a gift that is not on the board; `sisaKoin` is what the sender's last gift has left over. */
  putuskan(gift: GiftMasuk, run: number, lain: { sisi: SisiRoblox; sisaKoin: number }): IsiAksi;
}

function caraUmum(modul: DefinisiGameRoblox, setelan: SetelanRoblox, { putuskan, ...beda }: Beda): CaraRoblox {
  const { papan, gratis, donasi, aturan } = setelan;
  const denganPop = (aksi: IsiAksi, repeat: number) => ({ aksi, pop: { jenis: modul.AKSI[aksi.kind].jenis, repeat } });
  return {
    gabung: gratis,
    perluIkut: true,
    nyala: gratis,
    likeTiap: aturan.likeTiap,
    batas: { ...aturan, follow: 1, share: Number.POSITIVE_INFINITY, per: 'live' },
    rpKoin: donasi.rpKoin,
    kata: { maju: gratis.kataIkut[0], mundur: gratis.kataIkut.at(1) ?? gratis.kataIkut[0] },
    timGift(gift) {
      const sisi = modul.TG.petaGift(papan, gift)?.tim;
      return sisi ? ({ maju: 'maju', ganggu: 'mundur' } as const)[sisi] : '';
    },
    bayar({ keadaan, siapa }, gift, run, pesanDonasi) {
      const sisi = donasi.kataGanggu && memuatKataBersih(pesanDonasi, donasi.kata) ? 'ganggu' : 'maju';
      return denganPop(putuskan(gift, run, { sisi, sisaKoin: keadaan.sisaKoin.get(siapa.id) ?? 0 }), run);
    },
    uji(kind, n) {
      const { jenis: sisi, tingkat } = modul.AKSI[kind];
      return denganPop(putuskan({ gift: '', giftId: 0, koin: papan.koin[tingkat - 1] }, n, { sisi, sisaKoin: 0 }), n);
    },
    tangga: () => modul.tanggaOverlay(setelan, gambarGift),
    aturanDunia: () => modul.aturanDunia(aturan),
    ...beda,
  };
}

/** Seconds for which an action stops another runner, at its tier's price. */
const HENTI_LARI: Readonly<Record<string, number>> = { tomat: 0.3, kulit: 1.5, lem: 3, jetpack: 1.5, roket: 3 };

export function caraLari(dokumen: unknown): CaraRoblox {
  const setelan = modulLari.clean(dokumen);
  const { aturan } = setelan;
  return caraUmum(modulLari, setelan, {
    putuskan(gift, n, { sisi }) {
      const { jenis, aksi: kind, kali } = modulLari.putusanGift(setelan, gift, gift.koin, sisi);
      const stud = (modulLari.STUD_AKSI[kind] ?? 0) * kali * n;
      const henti = (HENTI_LARI[kind] ?? 0) * kali * n;
      return { kind, n, henti, ...(jenis === 'maju' ? { dorong: stud } : { tahan: stud }) };
    },
    aturanDunia: () => ({ ...modulLari.aturanDunia(aturan), peserta: aturan.peserta }),
    gratis: (_, kind, n) => ({ kind, n, dorong: (setelan.gratis[`${kind}Stud`] || modulLari.GRATIS_JARAK[kind]) * n }),
  });
}

export function caraJelajah(dokumen: unknown): CaraRoblox {
  const setelan = modulJelajah.clean(dokumen);
  const { aturan } = setelan;
  return caraUmum(modulJelajah, setelan, {
    putuskan(gift, n) {
      const { aksi: kind, stud } = modulJelajah.putusanGift(setelan, gift, gift.koin);
      return { kind, n, dorong: stud * n };
    },
    gratis: (_, kind, n) => ({
      kind,
      ...modulJelajah.gratisPesan(setelan.gratis, kind, n),
      tap: kind === 'like' ? n * aturan.likeTiap : 0,
    }),
    aturanDunia: () => ({ ...modulJelajah.aturanDunia(aturan), peserta: aturan.peserta }),
  });
}

export function caraSultanbola(dokumen: unknown): CaraRoblox {
  const setelan = modulSultanbola.clean(dokumen);
  return caraUmum(modulSultanbola, setelan, {
    // Counted in coins: the decision's own multiple is rounded, and would lose or make some.
    putuskan(gift, run, { sisaKoin }) {
      const { aksi: kind, tingkat, koinEfek } = modulSultanbola.putusanGift(setelan, gift, gift.koin);
      const koin = koinEfek * run + sisaKoin;
      const harga = setelan.papan.koin[tingkat - 1];
      return { kind, n: Math.floor(koin / harga), sisaKoin: koin % harga };
    },
    gratis: (_, cara, n) => ({
      kind: setelan.aturan.gratisAksi[cara],
      ...modulSultanbola.gratisPesan(setelan.gratis, cara, n),
    }),
  });
}

export function caraGerobak(dokumen: unknown): CaraRoblox {
  const setelan = modulGerobak.clean(dokumen);
  const { gratis, aturan } = setelan;
  return caraUmum(modulGerobak, setelan, {
    perluIkut: false,
    batas: { ...aturan, follow: 1, share: Number.POSITIVE_INFINITY, per: 'ronde' },
    putuskan(gift, n) {
      const { tier: kind, dorong, tahan } = modulGerobak.putusanGift(setelan, gift, gift.koin);
      return { kind, n, dorong: dorong * n, tahan: tahan * n };
    },
    gratis: (_, kind, n) => ({
      kind,
      n,
      dorong: (gratis[`${kind}Stud`] || (kind === 'like' ? 0 : modulGerobak.PITA.dorong)) * n,
    }),
    komentar: (_, teks) => (gratis.go && modulGerobak.adalahGo(teks) ? { kind: 'go', n: 1 } : null),
  });
}
