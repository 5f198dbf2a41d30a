import type { GiftSel } from '../aturan/gift';
import { buatTanggaGift } from '../aturan/papan-gift';
import type { Bentuk, Medan } from '../bersih/bentuk';
import { adalahRekam, ambilMilik, jepit, keRekam } from '../bersih/saring';
import { TEMPAT_ROBLOX, tautanMulai } from './tempat';
import type {
  AksiRoblox,
  AturanRoblox,
  BarisBawaanRoblox,
  BarisGiftRoblox,
  DefinisiGameRoblox,
  DonasiRoblox,
  GratisRoblox,
  SetelanRoblox,
  SisiRoblox,
} from './tipe';

/** The highest multiple of an action's strength. */
export const KALI_MAKS = 10_000;

type MilikIsian = 'GAME' | 'NAMA' | 'AKSI' | 'JENIS' | 'TEKS' | 'ISTILAH' | 'KALI_BULAT' | 'MUSIK_FASE' | 'studGift';

export interface IsianModulRoblox<A extends AturanRoblox> extends Pick<DefinisiGameRoblox<A>, MilikIsian> {
  readonly GAME: keyof typeof TEMPAT_ROBLOX;
  /** Default gift columns: gift id, name, coins, action. */
  readonly kolom: Readonly<Partial<Record<SisiRoblox, readonly (readonly [string, string, number, string])[]>>>;
  readonly donasi: Medan<DonasiRoblox>;
  readonly gratis: Bentuk<GratisRoblox>;
  readonly aturan: Bentuk<A>;
  /** The strength of an action for the coins that it is run with, on a tier of that price. */
  readonly kali: (aturan: A, aksi: string, koin: number, hargaTingkat: number) => number;
  /** A column's gift that names no action of its side takes the one that its coins reach; otherwise it is dropped. */
  readonly tingkatDariKoin?: boolean;
  readonly pecah?: DefinisiGameRoblox['pecah'];
}

/** Builds a game's definition out of its tables. */
export function buatModulRoblox<A extends AturanRoblox>(isian: IsianModulRoblox<A>): DefinisiGameRoblox<A> {
  const { kolom, donasi, gratis, aturan, kali, tingkatDariKoin, ...tetap } = isian;
  const { GAME, AKSI } = tetap;
  const SISI = Object.keys(tetap.JENIS) as SisiRoblox[];

  const urutan = Object.fromEntries(
    SISI.map((sisi) => [sisi, Object.keys(AKSI).filter((id) => AKSI[id].jenis === sisi)]),
  ) as Partial<Record<SisiRoblox, string[]>>;
  const aksiJenis = (sisi: SisiRoblox): readonly string[] => urutan[sisi] ?? [];
  const URUT_AKSI = aksiJenis('maju');
  const barisBawaan = (sisi: SisiRoblox): BarisBawaanRoblox[] =>
    (kolom[sisi] ?? []).map(([giftId, gift, koin, aksi]) => ({ giftId, gift, koin, aksi }));
  const BAWAAN = { maju: barisBawaan('maju'), ganggu: barisBawaan('ganggu') };

  // ---- the gift board

  function tingkatBaris(sisi: SisiRoblox, aksi: unknown, koin: number): number {
    const urut = aksiJenis(sisi);
    const tingkat = urut.indexOf(String(aksi));
    if (tingkat >= 0 || !tingkatDariKoin) return tingkat;
    return Math.max(
      0,
      urut.findLastIndex((id) => AKSI[id].koin <= koin),
    );
  }

  /** A gift column as cells: the first gift of a tier takes it. */
  function selKolom(sisi: SisiRoblox, baris: readonly unknown[]): GiftSel[][] {
    const sel: GiftSel[][] = URUT_AKSI.map(() => []);
    for (const isi of baris) {
      if (!adalahRekam(isi)) continue;
      const gift = String(isi.gift ?? '').slice(0, 40);
      const giftId = Number(String(isi.giftId ?? '').replace(/\D/g, ''));
      const koin = jepit(Math.round(Number(isi.koin)) || 0, 0, 1_000_000);
      const tingkat = tingkatBaris(sisi, isi.aksi, koin);
      if ((gift || giftId) && sel[tingkat]?.length === 0) sel[tingkat].push({ gift, giftId, img: '', koin });
    }
    return sel;
  }

  const selSemua = (kolom: (sisi: SisiRoblox) => readonly unknown[]) =>
    Object.fromEntries(SISI.map((sisi) => [sisi, selKolom(sisi, kolom(sisi))])) as Record<SisiRoblox, GiftSel[][]>;

  const papan = buatTanggaGift<SisiRoblox>({
    jumlah: URUT_AKSI.length,
    bawaan: URUT_AKSI.map((id) => AKSI[id].koin),
    tim: SISI,
    giftBawaan: () => selSemua((sisi) => BAWAAN[sisi]),
  });

  function bersihkanPapan(dok: Record<string, unknown>) {
    if (adalahRekam(dok.papan)) return papan.cleanPapan(dok.papan);
    // Documents from before the board have columns only.
    if (!SISI.some((sisi) => Array.isArray(dok[sisi]))) return papan.papanBawaan();
    const baris = (sisi: SisiRoblox) => (Array.isArray(dok[sisi]) ? (dok[sisi] as unknown[]) : BAWAAN[sisi]);
    return papan.cleanPapan({ gift: selSemua(baris) });
  }

  const bacaKolom = ({ koin, gift }: ReturnType<typeof bersihkanPapan>, sisi: SisiRoblox): BarisGiftRoblox[] =>
    aksiJenis(sisi).flatMap((aksi, i) =>
      gift[sisi][i]
        .filter(({ giftId }) => giftId > 0)
        .map((isi) => ({ giftId: String(isi.giftId), gift: isi.gift, koin: isi.koin || koin[i], aksi, n: 1 })),
    );

  function clean(masuk?: unknown): SetelanRoblox<A> {
    const dok = keRekam(masuk);
    const isiPapan = bersihkanPapan(dok);
    return {
      papan: isiPapan,
      maju: bacaKolom(isiPapan, 'maju'),
      ganggu: bacaKolom(isiPapan, 'ganggu'),
      donasi: donasi(dok.donasi),
      gratis: gratis.bersihkan(dok.gratis),
      aturan: aturan.bersihkan(dok.aturan),
    };
  }

  // ---- coins and actions

  /** Greedy, the dearest action first. */
  function pecah(koin: number, sisi: SisiRoblox = 'maju') {
    let sisa = Math.max(0, Math.floor(koin) || 0);
    return aksiJenis(sisi)
      .toReversed()
      .flatMap((id) => {
        const n = Math.floor(sisa / AKSI[id].koin);
        sisa -= n * AKSI[id].koin;
        return n > 0 ? [{ id, n }] : [];
      });
  }

  function putusanKoin(setelan: unknown, koin: number, sisi: SisiRoblox = 'maju') {
    // A document with a board is a cleaned one.
    const bersih = adalahRekam(keRekam(setelan).papan) ? (setelan as SetelanRoblox<A>) : clean(setelan);
    const { tingkat, koin: sah } = papan.putuskanGift(bersih.papan, null, koin);
    const aksi = aksiJenis(SISI.includes(sisi) ? sisi : 'maju')[tingkat - 1];
    return { aksi, kali: kali(bersih.aturan, aksi, sah, bersih.papan.koin[tingkat - 1]) };
  }

  return Object.freeze({
    pecah,
    ...tetap,
    JENIS_DAFTAR: SISI,
    MAJU_BAWAAN: BAWAAN.maju,
    GANGGU_BAWAAN: BAWAAN.ganggu,
    URUT_AKSI,
    linkMain: () => tautanMulai(TEMPAT_ROBLOX[GAME]),
    clean,
    aksiJenis,
    nBawaan: (koin: number, aksi: string) => Math.max(1, Math.floor(koin / (ambilMilik(AKSI, aksi)?.koin ?? 1)) || 1),
    putusanKoin,
  });
}

/** The rows of an action catalogue, lowest tier first: id, coins, label, emoji, what it does. */
export const katalogAksi = (
  jenis: SisiRoblox,
  baris: readonly (readonly [string, number, string, string, string])[],
): Record<string, AksiRoblox> =>
  Object.fromEntries(
    baris.map(([id, koin, label, ikon, ket], i) => [id, { jenis, tingkat: i + 1, koin, label, ikon, ket }]),
  );
