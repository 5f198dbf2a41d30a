/*
 * Plays a penalty shoot-out by the clock. Joins and actions put kicks into a queue, and each call
 * of langkah adds to a phase timer that either takes the next kick, or ends the pause after a
 * result and starts a new babak. Once enough balls are kicked, the winner goes to the listener.
 * The queue, the live's top scorers and the keeper's streak outlast a babak, while score and
 * free-kick counts start afresh.
 */
import { modulSultanbola } from '../../../sv-game/shared/roblox';
import { namaPendek } from '../../../sv-game/shared/roblox/medan';
import type { PapanBabak } from '../../../sv-game/shared/roblox/pesan';
import type { Peserta } from '../../roblox/tipe';
import { LAMA_HASIL, lanjutkan, type OpsiTiruan, type Tiruan } from './tipe';

const JEDA_TENDANG = 3;
/** The chance of a goal, by the kick's tier. */
const PELUANG_GOL = [0.35, 0.45, 0.55, 0.7, 0.85];
/** Balls that a kick sends at once. */
const BOLA: Readonly<Record<string, number>> = { hujan: 3 };
const HASIL_HOST = { host: 'menang', penonton: 'kalah', seri: 'seri' };

interface Antrean {
  siapa: Peserta;
  jenis: string;
  n: number;
  uji?: boolean;
}

type DaftarGol = Map<string, Peserta & { gol: number }>;

/**
 * Sorts a copy, and stably: of two with equal goals, the one who scored first in that map stays
 * ahead.
 */
const terbanyak = (daftar: DaftarGol, n: number) => [...daftar.values()].sort((a, b) => b.gol - a.gol).slice(0, n);

/** Penalty kicks: one from the queue every few seconds, until a babak has had them all. */
export function buatBabak({ ronde, aturan: awal, pendengar, acak, potret }: OpsiTiruan): Tiruan {
  const { AKSI, URUT_AKSI, pemenangBabak, streakSesudah, bersihPapan } = modulSultanbola;
  const bacaAturan = (aturan: object) => modulSultanbola.clean({ aturan }).aturan;
  let aturan = bacaAturan(awal);

  const babakBaru = () => ({
    /** Kicks that decide it. */
    per: aturan.perBabak,
    skor: { host: 0, penonton: 0 },
    gol: new Map() as DaftarGol,
    /** Who has had his kick for joining, and how many for likes. */
    sudahIkut: new Set<string>(),
    dariLike: new Map<string, number>(),
  });
  const k = lanjutkan(potret, {
    ronde,
    fase: 'main' as PapanBabak['fase'],
    faseT: 0,
    babak: babakBaru(),
    /** By viewer and kick, in their order; who has kicked and has more goes to the end. */
    antre: new Map<string, Antrean>(),
    golLive: new Map() as DaftarGol,
    streakKiper: streakSesudah(null, 'seri'),
  });
  // These two maps are changed in place and must not be replaced in k, or these names would point
  // at stale ones. The babak is replaced, so it is read through k each time.
  const { antre, golLive } = k;
  const ditendang = () => k.babak.skor.host + k.babak.skor.penonton;

  // The same viewer and kind share one entry: more kicks raise its number and keep its place in
  // the queue.
  function antrekan(baru: Antrean) {
    const kunci = `${baru.jenis}:${baru.siapa.id}`;
    if (baru.n > 0) antre.set(kunci, { ...baru, n: baru.n + (antre.get(kunci)?.n ?? 0) });
  }

  function akhiri() {
    // A second call during the pause would count the streak and report the result twice.
    if (k.fase === 'akhir') return;
    k.fase = 'akhir';
    k.faseT = 0;
    const { skor, gol } = k.babak;
    const menang = pemenangBabak(skor.host, skor.penonton);
    const tiga = terbanyak(gol, 3);
    k.streakKiper = streakSesudah(k.streakKiper, menang);
    pendengar.hasil(
      {
        ...{ menang, skor, ronde: k.ronde, streakKiper: k.streakKiper },
        juara: tiga.map(({ nama }) => nama),
        foto: tiga.map(({ nama, avatar }) => ({ nama, avatar })),
        hasil: tiga.map(({ nama, gol }) => [nama, gol]),
      },
      { hasil: HASIL_HOST[menang], mvp: null },
    );
  }

  function tendang() {
    const [[kunci, giliran]] = antre;
    const { siapa, jenis, uji } = giliran;
    // Deleted before it is queued again: otherwise it would keep its place in front, and 3 kicks
    // would become 2 + 3 instead of 2.
    antre.delete(kunci);
    antrekan({ ...giliran, n: giliran.n - 1 });
    if (uji) return;
    const bola = BOLA[jenis] ?? 1;
    // Each ball draws its own luck. At tier 3 the chance is 0.55, so draws of 0.2, 0.5 and 0.9
    // make two goals and one save.
    const gol = Array.from({ length: bola }, acak).filter(
      (nasib) => nasib < PELUANG_GOL[AKSI[jenis].tingkat - 1],
    ).length;
    k.babak.skor.penonton += gol;
    k.babak.skor.host += bola - gol;
    for (const daftar of gol > 0 ? [k.babak.gol, golLive] : []) {
      daftar.set(siapa.id, { ...siapa, gol: (daftar.get(siapa.id)?.gol ?? 0) + gol });
    }
    if (ditendang() >= k.babak.per) akhiri();
  }

  function papan(): PapanBabak {
    const semua = [...antre.values()];
    const raja = terbanyak(golLive, 5);
    const tampil = [...semua.slice(0, 7).map(({ siapa }) => siapa), ...raja];
    // The kick on the spot waits no longer, and the kicker's further ones come last.
    const giliran = k.fase === 'main' && semua.shift();
    // Works on a copied list, so showing the board leaves the queue alone. With A having 3 kicks
    // and B 1, A is on the spot, B 1 and A 2 wait, and tunda is 3.
    if (giliran && giliran.n > 1) semua.push({ ...giliran, n: giliran.n - 1 });
    const isi = {
      ke: ditendang(),
      per: k.babak.per,
      skorHost: k.babak.skor.host,
      skorPenonton: k.babak.skor.penonton,
      tunda: semua.reduce((jumlah, { n }) => jumlah + n, 0),
      antre: semua.slice(0, 6).map(({ siapa, jenis, n }) => [siapa.nama, jenis, n]),
      raja: raja.map(({ nama, gol }) => [nama, gol]),
      giliran: giliran && [giliran.siapa.nama, giliran.jenis],
      streakKiper: k.streakKiper,
    };
    return {
      fase: k.fase,
      ronde: k.ronde,
      ...bersihPapan(isi, (nama) => tampil.find((siapa) => namaPendek(siapa.nama) === nama)?.avatar),
    };
  }

  return {
    akhiri,
    papan,
    fase: () => k.fase,
    potret: () => k,
    /** A babak that has begun keeps its number of kicks. */
    atur(baru) {
      aturan = bacaAturan(baru);
      if (ditendang() === 0) k.babak.per = aturan.perBabak;
    },
    ikut(siapa) {
      const { sudahIkut } = k.babak;
      if (!sudahIkut.has(siapa.id)) antrekan({ siapa, jenis: URUT_AKSI[0], n: 1 });
      sudahIkut.add(siapa.id);
    },
    aksi({ siapa, kind: jenis, n, gratis, uji }) {
      if (gratis !== 'like') return antrekan({ siapa, jenis, n, uji });
      const { dariLike } = k.babak;
      const sudah = dariLike.get(siapa.id) ?? 0;
      // With a limit of 5 and 4 already had, 3 more give 1. The lower bound matters when atur has
      // cut the limit below what a viewer already had.
      const boleh = Math.max(0, Math.min(n, aturan.likeMaksBabak - sudah));
      dariLike.set(siapa.id, sudah + boleh);
      antrekan({ siapa, jenis, n: boleh });
    },
    langkah(dt) {
      // An empty queue holds the timer at zero, so tendang finds an entry to take and a first kick
      // still waits its full time.
      k.faseT = k.fase === 'main' && antre.size === 0 ? 0 : k.faseT + dt;
      if (k.faseT < (k.fase === 'main' ? JEDA_TENDANG : LAMA_HASIL)) return;
      k.faseT = 0;
      if (k.fase === 'main') return tendang();
      k.fase = 'main';
      k.babak = babakBaru();
      k.ronde++;
    },
  };
}
