/*
 * Turns the running state into a snapshot and a snapshot back into a running game. On the way out
 * `potretData` trims each team and packs members and givers into rows. On the way in `pulihkan`
 * checks the version, has the rows unpacked by `bukaKeadaan` and handed to the core, and only then
 * touches the bridge, the sound and the HUD. Events are not stored, so the shows and cards that
 * were under way are announced to the HUD again.
 */
import { jepitNilaiBulat, NAMA_MAKS, potongTeks, saringUrlHttps } from '../../runtime/keadaan/jepit';
import { adalahRekam, keDaftar, keRekam, type Rekam } from '../../shared/bersih/saring';
import { AKSI_PENTOLDAKI, type AksiPentoldaki, adalahKindPentoldaki } from '../../shared/pentoldaki';
import { DAFTAR_TIM, perTim, type Tim } from '../../shared/tim';
import { HP_KRITIS } from '../hud';
import type { GiftPotret } from '../hud/kartu';
import type { AnggotaPentoldaki, KeadaanPentoldaki, KejadianDari, PerTim } from '../inti';
import { bidikGerobak } from './kejadian';
import { type BarisAnggota, type BarisPemberi, bukaAnggota, bukaPemberi, kemasAnggota, kemasPemberi } from './kemas';
import type { PentasPentoldaki } from './tipe';

/**
 * `pulihkan` refuses a snapshot with any other number, so a change of form that old rows can't be
 * read by needs a new one.
 */
const VERSI_POTRET_PENTOLDAKI = 1;
/**
 * For each team by itself. It is no hard limit, as members who carry something stay even beyond
 * it.
 */
const BATAS_ANGGOTA_POTRET = 3000;
const KARTU_MAKS = 50;

/** What the message bridge keeps in a snapshot. */
export interface JembatanPotret {
  keadaan(): object;
  pulih(keadaan: unknown): unknown;
}

/**
 * The running state with just these two fields as rows; whatever else it holds goes into the
 * snapshot as it is.
 */
type KeadaanKemas = Omit<KeadaanPentoldaki, 'anggota' | 'koinTim'> & {
  anggota: PerTim<BarisAnggota[]>;
  koinTim: PerTim<BarisPemberi[]>;
};

export interface PotretPentoldaki {
  v: typeof VERSI_POTRET_PENTOLDAKI;
  S: KeadaanKemas;
  jembatan: object | null;
  /** Gifts that still need their cards. */
  kartu: GiftPotret[];
}

/** The king, and whoever carries coins, metres or score, is never left out of a snapshot. */
const anggotaDisimpan = ({ nama, koin, m, skor, koinLive }: AnggotaPentoldaki, raja?: string) =>
  nama === raja || koin > 0 || m > 0 || skor > 0 || koinLive > 0;

/** A team that has too many loses its longest-standing members who carry nothing. */
function pangkas(S: KeadaanPentoldaki, tim: Tim): AnggotaPentoldaki[] {
  const semua = Object.values(S.anggota[tim]);
  if (semua.length <= BATAS_ANGGOTA_POTRET) return semua;
  const kosong = semua.filter((satu) => !anggotaDisimpan(satu, S.raja?.nama)).sort((a, b) => a.seq - b.seq);
  // Of 3200 members with 500 empty ones, the 200 with the lowest `seq` go. With only 100 empty
  // ones the slice ends early and 3100 stay.
  const dibuang = new Set(kosong.slice(0, semua.length - BATAS_ANGGOTA_POTRET));
  return semua.filter((satu) => !dibuang.has(satu));
}

/** It shares its parts with the running state: write it out at once. */
export function potretData(
  S: KeadaanPentoldaki,
  jembatan?: JembatanPotret | null,
  kartu: GiftPotret[] = [],
): PotretPentoldaki {
  const anggota = perTim((tim) => kemasAnggota(pangkas(S, tim), S.koinTim[tim]));
  // Compares with the untrimmed members, which is sound because a giver is left out only if his
  // member record carries coins, and `pangkas` never drops such a member. If it did, his gift
  // would be in neither list.
  const koinTim = perTim((tim) => kemasPemberi(S.koinTim[tim], S.anggota[tim]));
  // Counted from the rows that were kept, so after trimming it fits the stored members and not the
  // running total.
  const jumlah = perTim((tim) => anggota[tim].length);
  const isi = { ...S, anggota, koinTim, jumlah };
  return { v: VERSI_POTRET_PENTOLDAKI, S: isi, jembatan: jembatan?.keadaan() ?? null, kartu };
}

function berisiBaris<Baris>(nilai: unknown): nilai is PerTim<Baris[]> {
  // Both teams must have a list, though it may be empty. Only the shape is checked here, not the
  // values within a row.
  return DAFTAR_TIM.map((tim) => keRekam(nilai)[tim]).every(
    (baris) => Array.isArray(baris) && baris.every(Array.isArray),
  );
}

/** The stored state with its records again; null when its rows are missing. */
export function bukaKeadaan(kemas: unknown): Rekam | null {
  const isi = keRekam(kemas);
  const { anggota: barisAnggota, koinTim: barisPemberi } = isi;
  if (!berisiBaris<BarisAnggota>(barisAnggota) || !berisiBaris<BarisPemberi>(barisPemberi)) return null;
  // The members are opened first, because they yield part of the givers and the avatars that older
  // giver rows lack.
  const terbuka = perTim((tim) => bukaAnggota(barisAnggota[tim]));
  return {
    ...isi,
    anggota: perTim((tim) => terbuka[tim].anggota),
    koinTim: perTim((tim) => bukaPemberi(barisPemberi[tim], terbuka[tim].anggota, terbuka[tim].pemberi)),
  };
}

/** As the cards were told of them. */
export const bacaKartu = (kartu: unknown): KejadianDari<'gift'>[] =>
  keDaftar(kartu)
    .slice(0, KARTU_MAKS)
    .map(keRekam)
    .flatMap(({ kind, nama, av, n, bonus }) => {
      // An unreadable card drops out alone and leaves the others. Team, tier and coins are then
      // taken from the table of actions, not from the snapshot.
      if (!adalahKindPentoldaki(kind) || typeof nama !== 'string' || !nama) return [];
      const { tim, tingkat, koin, khusus }: AksiPentoldaki = AKSI_PENTOLDAKI[kind];
      const pengirim = { nama: potongTeks(nama, NAMA_MAKS), av: saringUrlHttps(av), n: jepitNilaiBulat(n, 1, 1) };
      const per = [{ ...pengirim, bonus: jepitNilaiBulat(bonus, 0, 0) }];
      const isi = { kind, tim, tingkat, koin, khusus: Boolean(khusus), n: pengirim.n, ikut: 0, per, pengirim: 1 };
      return [{ t: 'gift', ev: '', ditunda: true, besar: true, ...isi }];
    });

/** The events that began these shows went with the last page. */
function lanjutkanTayangan({ G, S, hud, suara }: PentasPentoldaki) {
  const { sinema, hasil } = S;
  if (S.fase === 'hasil' && hasil) hud.kejadian({ t: 'hasil', hasil }, S, G.tv);
  if (S.fase === 'sinema' && sinema) {
    hud.kejadian({ t: 'sinemaMulai', ...sinema }, S, G.tv);
    if (sinema.duel) hud.kejadian({ t: 'sinemaDuel', ...sinema }, S, G.tv);
    if (sinema.antre) hud.kejadian({ t: 'sinemaAntre', ...sinema.antre }, S, G.tv);
  }
  // In the result phase the fall is over, so it counts as played; in any other phase the splash
  // may still come.
  G.nyebur = S.fase === 'hasil';
  suara?.atur(S.A.suara);
  suara?.tema(S.tema);
  suara?.sinema(S.fase === 'sinema');
  // The weaker side decides: with the gate at 80% and the cart at 10%, it is 0.1 that is compared.
  suara?.tegang(!hasil && Math.min(S.hpGerbang / S.hpGerbangMax, S.hpGerobak / S.hpGerobakMax) <= HP_KRITIS);
}

export function pulihkan(pentas: PentasPentoldaki, potret: unknown, jembatan?: JembatanPotret | null): boolean {
  const { G, S, inti, hud } = pentas;
  if (!adalahRekam(potret) || potret.v !== VERSI_POTRET_PENTOLDAKI) return false;
  // Up to here neither the bridge nor the HUD has been touched, so after a refusal they are as
  // they were.
  if (!inti.dariPotret(bukaKeadaan(potret.S))) return false;
  jembatan?.pulih(potret.jembatan);
  inti.kuras();
  bidikGerobak(pentas);
  lanjutkanTayangan(pentas);
  for (const gift of bacaKartu(potret.kartu)) hud.kejadian(gift, S, G.tv);
  hud.spanduk(`<b>LANJUT</b><span>Ronde ${Number(S.ronde)}</span>`, G.tv, 2.4, 'ronde');
  return true;
}
