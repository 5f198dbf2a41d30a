/*
 * Turns gifts into vehicles that travel to the car, push it and leave. trigger splits a gift into
 * its senders' shares and queues them on the clock jam; update advances that clock, lets due
 * vehicles appear and takes each through the phases datang, dorong and pergi. A gift's metres are
 * applied when its vehicle arrives, or at once if the queue is too long. The ledger tertunda runs
 * beside the queue and has to be told of each step, since bersihkan hands back from it what has
 * not pushed yet.
 */
import {
  AKSI_TANJAKAN,
  GAYA_PERGI,
  JENIS_LIKE,
  LAMA_PERGI,
  MAKS_ANTRE_LIKE,
  MAKS_DATANG,
  MAKS_MUNCUL,
  pasangKoin,
  tingkatAksi,
} from '../../shared/tanjakan/tabel';
import type {
  AktorPendorong,
  AntrePendorong,
  Dorongan,
  Golongan,
  KaitTampilan,
  KedatanganPendorong,
  PetaPengirim,
  RuangInti,
  SlotPendorong,
} from '../tipe';
import { buatAntreDatang, type Kiriman, lamaMuncul } from './antre-datang';
import { buatCatatanTertunda } from './catatan-tertunda';

/** Senders that a stored pusher keeps. */
const MAKS_SIAPA = 60;
/**
 * In a flood gifts come faster than their vehicles can, and after a result or a lost connection all at once. Where the
 * queue is longer than this, in seconds, they push without one: nobody's gift acts minutes late.
 */
const MAKS_TUNGGU = 10;
/** Senders that a pusher knows by name, the latest ones. */
const MAKS_PENGIRIM_AKTOR = 300;

/**
 * Gives a whole number of at least 1: 2.9 becomes 2, while 0, negative numbers and NaN become 1.
 */
const bulat = (n: number) => Math.max(1, Math.floor(Number(n)) || 1);

/** Says who sent how many units of a gift; what no sender accounts for is nameless. */
function bagiPengirim(n: number, names: readonly string[], pengirim: PetaPengirim | null): Kiriman[] {
  const hasil: Kiriman[] = [];
  let sisa = n;
  // A for-in loop over null makes no pass, so a gift without a sender table goes straight to names
  // below.
  for (const nama in pengirim) {
    const { n: unit, av = '' } = pengirim[nama];
    if (!nama || !(unit > 0)) continue;
    hasil.push({ nama, av, n: bulat(unit) });
    sisa -= Math.floor(unit);
  }
  // Example with n = 5: a table of Ani 2 and Budi 1 leaves 2 nameless units. Without a usable
  // table the first name gets all 5, and without a name either the 5 are nameless.
  if (hasil.length === 0 && names[0]) hasil.push({ nama: names[0], av: '', n });
  else if (sisa > 0) hasil.push({ nama: '', av: '', n: sisa });
  return hasil;
}

/** Notes a sender; the one last noted stands last. */
function catatPengirim(a: AktorPendorong, nama: string, av: string, n: number) {
  if (!nama) {
    a.anon += n;
    return;
  }
  const pengirim = a.siapa.get(nama) ?? { n: 0, av: '' };
  pengirim.n += n;
  pengirim.av = av || pengirim.av;
  // Setting an existing key would leave it at its old place in the Map, so it is deleted first to
  // move the sender to the end.
  a.siapa.delete(nama);
  a.siapa.set(nama, pengirim);
  if (a.siapa.size <= MAKS_PENGIRIM_AKTOR) return;
  // The views go through them in every frame.
  const [[tertua, { n: lama }]] = a.siapa;
  // The units of the dropped sender move to anon, so names and anon together still account for the
  // same total.
  a.siapa.delete(tertua);
  a.anon += lama;
}

/**
 * Several gifts may feed one and the same push; comparing by identity keeps it from being listed
 * twice.
 */
const tambahDorongan = (a: AktorPendorong, dorongan: Dorongan | null) => {
  if (dorongan && !a.pushes.includes(dorongan)) a.pushes.push(dorongan);
};

/** True once nothing of what it pushes is left; pushes that are done leave its list. */
function selesaiMendorong({ pushes }: AktorPendorong) {
  // Compacts the list in place. The write index never passes the read index, so nothing unread is
  // overwritten: with sisa 3, 0, 2 the first and third stay and the result is false. An empty list
  // gives true.
  let tulis = 0;
  for (const p of pushes) if (p.sisa > 0) pushes[tulis++] = p;
  pushes.length = tulis;
  return tulis === 0;
}

/** Decides when each gift's vehicles appear, reach the car, push and leave. */
export function buatAntrePendorong(G: RuangInti, L: KaitTampilan): AntrePendorong {
  const aktor: AktorPendorong[] = [];
  const antre = buatAntreDatang();
  const tertunda = buatCatatanTertunda();
  const datang = { bantuan: 0, musuh: 0 };
  const penuh = (tim: Golongan) => datang[tim] >= MAKS_DATANG;
  // Seconds of play, advanced by update alone. The start times in the queue are on this clock.
  let jam = 0;
  let urut = 0;

  function cari(fase: AktorPendorong['fase'], kind: string, tim: Golongan, nama?: string) {
    for (const a of aktor) {
      // Pushers marked selesai stay in the list until the end of update, so they have to be passed
      // over here.
      if (a.fase !== fase || a.selesai || a.kind !== kind || a.tim !== tim) continue;
      if (nama === undefined || a.nama === nama) return a;
    }
    return undefined;
  }
  const masihDatang = (kind: string, tim: Golongan) => antre.ada(kind, tim) || cari('datang', kind, tim) !== undefined;

  const terapkan = (kind: string, n: number, nama: string, koin: number | undefined, av: string) =>
    G.apply(kind, n, nama ? [nama] : [], koin, av);

  function antrekan(kind: string, tim: Golongan, kiriman: readonly Kiriman[], koin?: number) {
    // Queue and ledger get the same shares; if one were left out, tertunda would no longer match
    // what is waiting.
    antre.tambah(kind, tim, kiriman, jam, koin);
    tertunda.tambah(kind, koin, kiriman);
  }

  /** Acts at once, without a vehicle of its own: with the one that pushes, if there is one. */
  function langsung(kind: string, tim: Golongan, { nama, av, n }: Kiriman, koin?: number) {
    const mendorong = cari('dorong', kind, tim);
    const dorongan = terapkan(kind, n, nama, koin, av);
    // The units have been applied by now, so only n grows and dorong stays as it is. With no
    // pusher of the kind the gift still counts but shows on no vehicle.
    if (!mendorong) return;
    mendorong.n += n;
    tambahDorongan(mendorong, dorongan);
    catatPengirim(mendorong, nama, av, n);
  }

  /** Likes join a like pusher, the one that pushes or their sender's own; few of them get a new one. */
  function picuSuka(kind: string, tim: Golongan, kiriman: Kiriman) {
    const { nama, n } = kiriman;
    if (cari('dorong', kind, tim)) {
      langsung(kind, tim, kiriman);
      return;
    }
    // A nameless like cannot be matched to an earlier one, so it skips both searches.
    const menunggu = nama ? antre.cariSuka(kind, tim, nama) : undefined;
    const diJalan = nama && !menunggu ? cari('datang', kind, tim, nama) : undefined;
    if (menunggu || diJalan) {
      tertunda.tambah(kind, undefined, [kiriman]);
      if (menunggu) menunggu.n += n;
      // This pusher has already left the queue, so the added units are booked as departed too.
      // Raising dorong along with n makes tiba apply them on arrival.
      if (diJalan) {
        diJalan.n += n;
        diJalan.dorong += n;
        tertunda.berangkat(kind, undefined, n);
      }
      return;
    }
    // Counts the likes waiting and those on the road together. At the bound, the next sender's
    // like acts at once.
    let ramai = antre.banyakSuka(kind, tim);
    for (const a of aktor) if (a.fase === 'datang' && a.kind === kind && a.tim === tim) ramai++;
    if (ramai < MAKS_ANTRE_LIKE) antrekan(kind, tim, [kiriman]);
    else langsung(kind, tim, kiriman);
  }

  function picuGift(kind: string, tim: Golongan, kiriman: readonly Kiriman[], koin?: number) {
    let tunggu = antre.tunggakan(kind, tim, jam);
    let muat = 0;
    // The wait is tested before a share is added, so the last one taken may run past the bound: at
    // 9.9 s a share of 4 s still gets in, and the shares after it push directly.
    while (muat < kiriman.length && tunggu <= MAKS_TUNGGU) tunggu += lamaMuncul(kind, kiriman[muat++]);
    if (muat > 0) antrekan(kind, tim, kiriman.slice(0, muat), koin);
    for (const satu of kiriman.slice(muat)) langsung(kind, tim, satu, koin);
  }

  function trigger(
    kind: string,
    n: number,
    names: readonly string[] = [],
    pengirim: PetaPengirim | null = null,
    koin?: number,
  ) {
    const tim = G.timDari(kind);
    const kiriman = bagiPengirim(bulat(n), names, pengirim);
    // Likes drop the coin value. For gifts, a value of 0 or less is passed on as undefined, so
    // that it falls into one group with gifts that have none.
    if (JENIS_LIKE.has(kind)) for (const satu of kiriman) picuSuka(kind, tim, satu);
    else picuGift(kind, tim, kiriman, koin !== undefined && koin > 0 ? koin : undefined);
  }

  function munculkan(isi: Omit<KedatanganPendorong, 'mulai'>) {
    const { kind, tim, n, dorong, nama, av, koin } = isi;
    const gaya = GAYA_PERGI[kind];
    // The pusher starts in datang. With the styles ledak and pecah lamaPergi is 0, which makes it
    // vanish in the same step in which it would start to leave.
    const a: AktorPendorong = {
      kind,
      tim,
      hadap: tim === 'musuh' ? -1 : 1,
      n,
      dorong,
      nama,
      av,
      t: 0,
      tunda: AKSI_TANJAKAN[kind]?.tunda ?? 0,
      fase: 'datang',
      pushes: [],
      urut: ++urut,
      siapa: new Map(),
      anon: 0,
      lamaPergi: gaya === 'ledak' || gaya === 'pecah' ? 0 : LAMA_PERGI,
    };
    aktor.push(pasangKoin(a, koin));
    L.pendorong?.muncul?.(a);
    return a;
  }

  /** Lets waiting pushers appear, as far as the bounds allow. */
  function munculkanYangTiba() {
    // Counted afresh each time, because arrivals and removals do not lower these numbers
    // themselves.
    datang.bantuan = datang.musuh = 0;
    for (const a of aktor) if (a.fase === 'datang') datang[a.tim]++;
    for (let i = 0; i < MAKS_MUNCUL; i++) {
      const berikut = antre.ambil(jam, penuh);
      if (!berikut) return;
      // Has to be raised within the loop: penuh reads it when the next vehicle is taken, and the
      // team's bound could be passed otherwise.
      datang[berikut.tim]++;
      tertunda.berangkat(berikut.kind, berikut.koin, berikut.dorong);
      munculkan(berikut);
    }
  }

  /** A pusher has reached the car: it joins the one of its kind that is pushing, or starts to push. */
  function tiba(a: AktorPendorong) {
    // Searched before the phase of a changes, or else a would find itself as the pusher to join.
    const mendorong = cari('dorong', a.kind, a.tim);
    const tujuan = mendorong ?? a;
    if (mendorong) {
      mendorong.n += a.n;
      a.selesai = true;
    } else a.fase = 'dorong';
    // Vehicles that follow the first of a gift carry 0 here and add only their count and sender.
    // With five go-karts, the first applies 5 and the others nothing.
    if (a.dorong > 0) {
      tertunda.tiba(a.kind, a.koin, a.nama, a.dorong);
      tambahDorongan(tujuan, terapkan(a.kind, a.dorong, a.nama, a.koin, a.av));
    }
    catatPengirim(tujuan, a.nama, a.av, a.n);
    G.hantam(a.tim, tingkatAksi(a.kind), mendorong ? 0.6 : 1);
    if (mendorong) L.pendorong?.tambah?.(tujuan, 0.5);
    else L.pendorong?.tiba?.(tujuan, 1);
  }

  function gerakkan(a: AktorPendorong, dt: number) {
    a.t += dt;
    if (a.fase === 'pergi') {
      a.pt = (a.pt ?? 0) + dt;
      L.pendorong?.gerakPergi?.(a, dt);
      a.selesai = a.pt >= a.lamaPergi;
      return;
    }
    // t goes on while tahanTiba holds the vehicle back, so it arrives in the first step after the
    // hold ends.
    if (a.fase === 'datang' && a.t >= a.tunda && !G.tahanTiba?.(a)) tiba(a);
    if (a.selesai) return;
    L.pendorong?.gerak?.(a, dt);
    // A pusher with no push left still waits while others of its kind are queued or on the road,
    // so that they find it to join.
    if (a.fase !== 'dorong' || !selesaiMendorong(a) || masihDatang(a.kind, a.tim)) return;
    if (L.pendorong?.tahanPergi?.(a)) return;
    a.fase = 'pergi';
    a.pt = 0;
    L.pendorong?.pergi?.(a);
    a.selesai = a.lamaPergi <= 0;
  }

  function update(dt: number) {
    // Without a car the clock stands still too, so no start time passes unused.
    if (!G.car) return;
    jam += dt;
    munculkanYangTiba();
    L.pendorong?.susun?.(dt);
    for (const a of aktor) gerakkan(a, dt);
    // Removal waits until all have moved, because a splice during the loop above would skip a
    // pusher. Going backwards keeps the indices still to come valid.
    for (let i = aktor.length - 1; i >= 0; i--) {
      const a = aktor[i];
      if (!a.selesai) continue;
      aktor.splice(i, 1);
      L.pendorong?.lepas?.(a);
    }
  }

  function bersihkan() {
    // Read before the ledger is emptied, or there would be nothing left to give back.
    const hasil = tertunda.rekap();
    tertunda.kosongkan();
    for (const a of aktor) L.pendorong?.lepas?.(a);
    aktor.length = 0;
    antre.kosongkan();
    L.pendorong?.bersihkan?.();
    return hasil;
  }

  // Stores pushes as positions in the given list: a pusher that holds the third one gets p = [2].
  // Pushes not in that list are left out, and of the senders the latest are kept.
  function potretSlot(pushes: readonly Dorongan[]): SlotPendorong[] {
    const indeks = new Map(pushes.map((p, i) => [p, i]));
    return aktor
      .filter((a) => a.fase === 'dorong' && !a.selesai)
      .map(({ kind, tim, n, anon, siapa, pushes: milik }) => ({
        kind,
        tim,
        n,
        anon,
        siapa: [...siapa].slice(-MAKS_SIAPA).map(([nama, s]) => [nama, s.n, s.av]),
        p: milik.map((p) => indeks.get(p)).filter((i) => i !== undefined),
      }));
  }

  function pulihkanSlot(slot: readonly SlotPendorong<Dorongan>[]) {
    for (const { kind, tim, n, anon, siapa, p } of slot) {
      // Skips kinds without a leaving style, and pushers with no push left, which would have
      // nothing to do.
      if (!GAYA_PERGI[kind] || p.length === 0) continue;
      // dorong is 0 and the name empty because these units were applied before they were stored;
      // the ledger is not touched.
      const a = munculkan({ kind, tim, n, dorong: 0, nama: '', av: '' });
      a.fase = 'dorong';
      a.t = a.tunda;
      // Copied, since selesaiMendorong shortens the list in place and would otherwise change the
      // caller's slot.
      a.pushes = [...p];
      a.anon = anon;
      for (const [nama, unit, av] of siapa) catatPengirim(a, nama, av, unit);
    }
  }

  return {
    aktor,
    get antre() {
      return antre.daftar();
    },
    trigger,
    update,
    bersihkan,
    tertunda: tertunda.rekap,
    potretSlot,
    pulihkanSlot,
    count: () => aktor.length,
    punya: (kind) => GAYA_PERGI[kind] !== undefined,
    barisan: (tim) => aktor.filter((a) => a.fase === 'dorong' && a.tim === tim),
    pental(tim, kuat) {
      // Kicks add up on a pusher; those already leaving get none.
      for (const a of aktor) if (a.tim === tim && a.fase !== 'pergi') a.pentalan = (a.pentalan ?? 0) + kuat;
    },
    perJenis() {
      const hasil: Record<string, number> = {};
      for (const { kind, selesai } of aktor) if (!selesai) hasil[kind] = (hasil[kind] ?? 0) + 1;
      return hasil;
    },
    masihDatang,
  };
}
