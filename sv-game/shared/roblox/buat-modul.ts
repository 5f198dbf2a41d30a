import type { GiftSel, TandaGift } from '../aturan/gift';
import { buatTanggaGift } from '../aturan/papan-gift';
import type { Bentuk, Medan } from '../bersih/bentuk';
import { adalahRekam, ambilMilik, bulatkan, keRekam, keTeks, saringInt, saringReal } from '../bersih/saring';
import { kodeDonasi } from '../donasi';
import { cacah, idGift, namaPendek, USERNAME_ROBLOX } from './medan';
import { giftTangga, kolomDariSel } from './sel';
import { alamatRoblox, type TEMPAT_ROBLOX } from './tempat';
import type {
  AksiRoblox,
  AturanRoblox,
  BarisBawaanRoblox,
  CariGambar,
  DefinisiGameRoblox,
  DonasiRoblox,
  GratisRoblox,
  PapanRoblox,
  PutusanGiftRoblox,
  SetelanRoblox,
  SisiRoblox,
  TanggaOverlayRoblox,
} from './tipe';

type TabelGame = Pick<
  DefinisiGameRoblox,
  'NAMA' | 'AKSI' | 'JENIS' | 'M_PER_STUD' | 'WIDGET_NAMA' | 'TEKS' | 'ISTILAH' | 'KALI_BULAT' | 'MUSIK_FASE'
>;

export interface IsianModulRoblox<A extends AturanRoblox, G extends GratisRoblox, P> extends TabelGame {
  readonly GAME: keyof typeof TEMPAT_ROBLOX;
  /** Default gift columns: gift id, name, coins, action. */
  readonly kolom: Readonly<Partial<Record<SisiRoblox, readonly (readonly [string, string, number, string])[]>>>;
  /** A column's gift that names no action of its side takes the one that its coins reach; otherwise it is dropped. */
  readonly tingkatDariKoin?: boolean;
  readonly donasi: Medan<DonasiRoblox>;
  readonly gratis: Bentuk<G>;
  readonly aturan: Bentuk<A>;
  /** Rules that follow from the free triggers. */
  selaraskan?(aturan: NoInfer<A>, gratis: NoInfer<G>): NoInfer<A>;
  /** The game's own form of the board's decision; `harga` is the price of the gift's tier. */
  putusan(papan: PutusanGiftRoblox, sel: { jenis: SisiRoblox; aksi: string; harga: number; aturan: NoInfer<A> }): P;
  /** The ladder's footnote, from the decision for an amount that is no tier's price but `kali` times its own tier's. */
  kaki?(contoh: NoInfer<P>, aturan: NoInfer<A>, kali: number): string;
  aturanDunia(aturan: NoInfer<A>): object;
}

/** The gift board of a game, and its way from the columns of documents that are older than boards. */
function buatPapanRoblox(
  isian: Pick<IsianModulRoblox<AturanRoblox, GratisRoblox, unknown>, 'AKSI' | 'JENIS' | 'kolom' | 'tingkatDariKoin'>,
) {
  const { AKSI } = isian;
  const JENIS_DAFTAR = Object.keys(isian.JENIS) as SisiRoblox[];
  const aksiJenis = (sisi: SisiRoblox): readonly string[] => Object.keys(AKSI).filter((id) => AKSI[id].jenis === sisi);
  const URUT_AKSI = aksiJenis('maju');
  const barisBawaan = (sisi: SisiRoblox): BarisBawaanRoblox[] =>
    (isian.kolom[sisi] ?? []).map(([giftId, gift, koin, aksi]) => ({ giftId, gift, koin, aksi }));

  function aksiUntuk(koin: unknown, sisi: SisiRoblox = 'maju'): string {
    const urut = JENIS_DAFTAR.includes(sisi) ? aksiJenis(sisi) : URUT_AKSI;
    return urut.findLast((id) => AKSI[id].koin <= saringReal(koin, 0, Number.MAX_VALUE, 0)) ?? urut[0];
  }

  /** A gift column as cells: the first gift of a tier takes it. */
  function selKolom(sisi: SisiRoblox, baris: readonly unknown[]): GiftSel[][] {
    const urut = aksiJenis(sisi);
    const sel: GiftSel[][] = urut.map(() => []);
    for (const isi of baris.filter(adalahRekam)) {
      const gift = {
        gift: namaPendek(isi.gift),
        giftId: idGift(isi.giftId),
        img: '',
        koin: saringInt(isi.koin, 0, 1e6, 0),
      };
      const aksi = urut.includes(keTeks(isi.aksi)) || !isian.tingkatDariKoin ? isi.aksi : aksiUntuk(gift.koin, sisi);
      const tempat = sel[urut.indexOf(keTeks(aksi))];
      if ((gift.gift || gift.giftId) && tempat?.length === 0) tempat.push(gift);
    }
    return sel;
  }

  /** A column that the document lacks is the default one. */
  function selDokumen(dok: Record<string, unknown>) {
    const sel = JENIS_DAFTAR.map((sisi) => {
      const kolom = dok[sisi];
      return [sisi, selKolom(sisi, Array.isArray(kolom) ? kolom : barisBawaan(sisi))];
    });
    return Object.fromEntries(sel) as Record<SisiRoblox, GiftSel[][]>;
  }

  const TG = buatTanggaGift<SisiRoblox>({
    jumlah: URUT_AKSI.length,
    bawaan: URUT_AKSI.map((id) => AKSI[id].koin),
    tim: JENIS_DAFTAR,
    giftBawaan: () => selDokumen({}),
  });

  function papanDari(setelan: unknown): PapanRoblox {
    const dok = keRekam(setelan);
    return TG.cleanPapan(adalahRekam(dok.papan) ? dok.papan : { gift: selDokumen(dok) });
  }

  function jenisGift(setelan: unknown, giftId: unknown) {
    const { papan } = keRekam(setelan);
    const tempat = adalahRekam(papan) ? TG.petaGift(papan, { giftId: idGift(giftId) }) : null;
    if (!tempat) return { jenis: 'maju' as const };
    return { jenis: tempat.tim, aksi: aksiJenis(tempat.tim)[tempat.tingkat - 1], n: 1 };
  }

  /** Greedy, the dearest action first. */
  function pecah(koin: number, sisi: SisiRoblox = 'maju') {
    let sisa = cacah(koin);
    return aksiJenis(sisi)
      .toReversed()
      .flatMap((id) => {
        const n = Math.floor(sisa / AKSI[id].koin);
        sisa -= n * AKSI[id].koin;
        return n > 0 ? [{ id, n }] : [];
      });
  }

  return {
    ...{ JENIS_DAFTAR, URUT_AKSI, TG, aksiJenis, aksiUntuk, papanDari, jenisGift, pecah },
    MAJU_BAWAAN: barisBawaan('maju'),
    GANGGU_BAWAAN: barisBawaan('ganggu'),
    nBawaan: (koin: number, aksi: string) => Math.max(1, Math.floor(koin / (ambilMilik(AKSI, aksi)?.koin ?? 1)) || 1),
  };
}

/** Builds a game's definition out of its tables. */
export function buatModulRoblox<A extends AturanRoblox, G extends GratisRoblox, P extends PutusanGiftRoblox>(
  isian: IsianModulRoblox<A, G, P>,
): DefinisiGameRoblox<A, G, P> {
  const { kolom, tingkatDariKoin, donasi, gratis, aturan, selaraskan, putusan, kaki, ...tetap } = isian;
  const kit = buatPapanRoblox({ ...tetap, kolom, tingkatDariKoin });
  const { TG, aksiJenis } = kit;

  function clean(masuk?: unknown): SetelanRoblox<A, G> {
    const dok = keRekam(masuk);
    const papan = kit.papanDari(dok);
    const kolomSisi = (sisi: SisiRoblox) => kolomDariSel(papan.gift[sisi] ?? [], papan.koin, aksiJenis(sisi));
    const isiGratis = gratis.bersihkan(dok.gratis);
    const isiAturan = aturan.bersihkan(dok.aturan);
    return {
      papan,
      maju: kolomSisi('maju'),
      ganggu: kolomSisi('ganggu'),
      donasi: donasi(dok.donasi),
      gratis: isiGratis,
      aturan: selaraskan?.(isiAturan, isiGratis) ?? isiAturan,
    };
  }

  function putusanGift(setelan: unknown, gift: TandaGift | null | undefined, koin: unknown, sisi: SisiRoblox = 'maju') {
    // A document with a board is a cleaned one.
    const { papan, aturan } = adalahRekam(keRekam(setelan).papan) ? (setelan as SetelanRoblox<A, G>) : clean(setelan);
    const { tim, ...tempat } = TG.putuskanGift(papan, gift, koin);
    const jenis = tim || (kit.JENIS_DAFTAR.includes(sisi) ? sisi : 'maju');
    const harga = papan.koin[tempat.tingkat - 1];
    const aksi = aksiJenis(jenis)[tempat.tingkat - 1];
    return putusan({ ...tempat, koinEfek: tempat.lurus ? tempat.koin : harga }, { jenis, aksi, harga, aturan });
  }

  function tanggaOverlay(masuk: unknown, gambar?: CariGambar): TanggaOverlayRoblox {
    const setelan = clean(masuk);
    const { koin, gift } = setelan.papan;
    const baris = (sisi: SisiRoblox) =>
      aksiJenis(sisi).map((id, i) => {
        const { label, ikon, ket } = tetap.AKSI[id];
        return { id, label, ikon, ket, koin: koin[i], gifts: giftTangga(gift[sisi]?.[i] ?? [], koin[i], gambar) };
      });
    const { kataIkut, like, ikutNama } = setelan.gratis;
    const tangga = { maju: baris('maju'), ganggu: baris('ganggu'), kataIkut, gratis: { like, ikutNama } };
    // The example adds three prices: of the fourth tier (of the third on a shorter board), the second and the first.
    const contoh = (koin[3] ?? koin[2]) + koin[1] + koin[0];
    if (!kaki) return tangga;
    const putusan = putusanGift(setelan, null, contoh);
    const kali = bulatkan(contoh / koin[putusan.tingkat - 1], 2);
    return { ...tangga, kaki: { maju: kaki(putusan, setelan.aturan, kali) } };
  }

  const bawaan = clean();
  return {
    ...tetap,
    ...kit,
    ...alamatRoblox(tetap.GAME),
    ...{ USERNAME_ROBLOX, clean, putusanGift, tanggaOverlay, kodeDonasi },
    WIDGET: Object.keys(tetap.WIDGET_NAMA),
    KATA_IKUT: bawaan.gratis.kataIkut,
    ATURAN_BAWAAN: bawaan.aturan,
    GRATIS_BAWAAN: bawaan.gratis,
    DONASI_BAWAAN: bawaan.donasi,
    RENTANG: { aturan: aturan.rentang, gratis: gratis.rentang },
    putusanKoin: (setelan, koin, sisi) => putusanGift(setelan, null, koin, sisi),
    tanggaDunia: () => ({}),
    kodeDonasiAktif: () => [],
  };
}

/** The rows of an action catalogue, lowest tier first: id, coins, label, emoji, what it does. */
export const katalogAksi = (
  jenis: SisiRoblox,
  baris: readonly (readonly [string, number, string, string, string])[],
): Record<string, AksiRoblox> =>
  Object.fromEntries(
    baris.map(([id, koin, label, ikon, ket], i) => [id, { jenis, tingkat: i + 1, koin, label, ikon, ket }]),
  );

export const kakiLuarPapan = (koin: number, hasil: string): string =>
  `Gift di luar papan jalan di tingkat tertinggi yang koinnya cukup (${koin} koin = ${hasil})`;
