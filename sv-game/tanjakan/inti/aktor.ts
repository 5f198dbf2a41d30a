import { coba } from '../../runtime/coba';
import {
  AKSI_TANJAKAN,
  GAYA_PERGI,
  hitungMeterAksi,
  JENIS_LIKE,
  METER_PER_KOIN,
  pasangKoin,
} from '../../shared/tanjakan/tabel';
import type {
  AduKuat,
  AksiTunda,
  AntrePendorong,
  EntriTertunda,
  KaitTampilan,
  PapanPendorong,
  PengelolaAktor,
  PengirimPapan,
  PetaPengirim,
  PicuAksi,
  RuangInti,
} from '../tipe';

/** Most live delayed actions of one kind and coin value. */
const MAKS_AKTOR_JENIS = 4;

const { bensin, tukang, lumpur, kuras, badai } = AKSI_TANJAKAN;
/** How long a delayed action lives, s. */
const UMUR_AKTOR: Readonly<Record<string, number>> = Object.assign(Object.create(null), {
  nitro: 0.2,
  bensin: bensin.tunda + 0.05,
  perisai: 0.2,
  tukang: tukang.tunda + 3.4,
  lumpur: lumpur.tunda + 0.05,
  kuras: kuras.tunda + kuras.detik + 0.4,
  badai: badai.tunda + 0.3,
});

/** A gift that pushes so far, as 99 coins do, is announced by itself. */
const METER_SENDIRI = 99 * METER_PER_KOIN;

/**
 * Who is announced with how many gifts. After a result or a lost connection those of many come at once: the big ones' givers
 * are named one by one, and the small ones' share a card under who has given most of them.
 */
function bagiPengumuman(n: number, names: readonly string[], per: PetaPengirim | null, sendiri: boolean) {
  const urut = Object.entries(per ?? {}).sort(([, a], [, b]) => b.n - a.n);
  if (urut.length === 0 || !sendiri) return [{ nama: [...new Set([...urut.map(([satu]) => satu), ...names])], n }];
  const tanpaNama = urut.reduce((sisa, [, satu]) => sisa - satu.n, n);
  const milik = urut.map(([nama, satu]) => ({ nama: [nama], n: satu.n }));
  return tanpaNama > 0 ? [...milik, { nama: [], n: tanpaNama }] : milik;
}

const ukuran = (n: number) => Math.min(2.3, 1 + 0.2 * Math.log2(Math.max(1, n)));

export interface BagianAktor {
  antre: AntrePendorong;
  adu: AduKuat;
  papan: PapanPendorong;
}

/** Sends each gift on its way: to the pushers, to a delayed effect, or straight into the round. */
export function buatAktorAksi(G: RuangInti, L: KaitTampilan, { antre, adu, papan }: BagianAktor): PengelolaAktor {
  const aktor: AksiTunda[] = [];

  /** The waiting action that takes in another gift of its kind. */
  function gabungan(sama: readonly AksiTunda[]) {
    const menunggu = sama.filter((a) => !a.applied);
    return menunggu.find((a) => a.t < 0.7 * a.tunda) ?? (sama.length >= MAKS_AKTOR_JENIS ? menunggu.at(-1) : undefined);
  }

  function tunda(kind: string, n: number, names: readonly string[], koin?: number) {
    const sama = aktor.filter((a) => !a.ended && a.kind === kind && a.koin === (koin || undefined));
    const ada = gabungan(sama);
    if (ada) {
      ada.n += n;
      for (const nama of names) if (ada.names.length < 3 && !ada.names.includes(nama)) ada.names.push(nama);
      ada.s = ukuran(ada.n);
      L.aktor?.ubah?.(ada);
      return;
    }
    if (sama.length >= MAKS_AKTOR_JENIS) {
      G.apply(kind, n, names, koin);
      return;
    }
    const baru: AksiTunda = {
      kind,
      n,
      names: [...new Set(names)].slice(0, 3),
      t: 0,
      tunda: AKSI_TANJAKAN[kind]?.tunda ?? 0,
      applied: false,
      ended: false,
      s: ukuran(n),
      vx: 0,
      vy: 0,
      selesai: UMUR_AKTOR[kind],
    };
    aktor.push(pasangKoin(baru, koin));
    L.aktor?.mulai?.(baru);
  }

  /** Shows a gift and credits it to those in `per`: nobody when it is carried over into a new round. */
  function umumkan(
    kind: string,
    n: number,
    names: readonly string[],
    ev: string,
    per: PengirimPapan | null,
    pengirim: PetaPengirim | null,
    koin?: number,
  ) {
    const meter = hitungMeterAksi(kind, n, koin);
    const g = G.timDari(kind);
    // A gift that cannot be shown pushes all the same.
    coba(() => {
      if (AKSI_TANJAKAN[kind]) G.hud.toast?.(kind, n, names, g);
      if (!(meter > 0) || JENIS_LIKE.has(kind)) return;
      for (const satu of bagiPengumuman(n, names, pengirim, meter >= METER_SENDIRI * n)) {
        L.picu?.(kind, satu.n, satu.nama, g, ev, (meter * satu.n) / n);
      }
    });
    for (const satu of bagiPengumuman(n, names, pengirim, true)) adu.gift(kind, satu.n, satu.nama, ev, koin);
    papan.gift(kind, per ?? (names[0] ? { [names[0]]: { n, ev } } : null), koin);
  }

  const trigger: PicuAksi = (kind, n, names = [], ev = '', per = null, siapa = null, diam = false, koin) => {
    const pengirim = siapa ?? per;
    if (!diam) umumkan(kind, n, names, ev, per, pengirim, koin);
    if (GAYA_PERGI[kind]) antre.trigger(kind, n, names, pengirim, koin);
    else if (UMUR_AKTOR[kind]) tunda(kind, n, names, koin);
    else if (!AKSI_TANJAKAN[kind]?.win) G.apply(kind, n, names, koin);
    else for (const satu of bagiPengumuman(n, names, per, true)) G.apply(kind, satu.n, satu.nama, koin);
  };

  const terapkan = (a: AksiTunda) => {
    a.applied = true;
    G.apply(a.kind, a.n, a.names, a.koin);
  };

  function update(dt: number) {
    let selesai = false;
    for (const a of aktor) {
      a.t += dt;
      if (!a.applied && a.t >= a.tunda) {
        terapkan(a);
        L.aktor?.kena?.(a);
      }
      L.aktor?.perbarui?.(a, dt);
      if (a.t < a.selesai) continue;
      a.ended = selesai = true;
      L.aktor?.akhir?.(a);
      if (!a.applied) terapkan(a);
    }
    if (!selesai) return;
    let tulis = 0;
    for (const a of aktor) if (!a.ended) aktor[tulis++] = a;
    aktor.length = tulis;
  }

  const tertunda = () =>
    aktor
      .filter((a) => !a.applied && !a.ended)
      .map(({ kind, n, names, koin }) => pasangKoin<EntriTertunda>({ kind, n, names: [...names] }, koin));

  function bersihkan() {
    const hasil = tertunda();
    for (const a of aktor) {
      a.ended = true;
      L.aktor?.buang?.(a);
    }
    aktor.length = 0;
    return hasil;
  }

  return { aktor, trigger, update, tertunda, bersihkan, count: () => aktor.length };
}
