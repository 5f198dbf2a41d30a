/*
 * Turns the core's delayed actions, WIN gifts and team joins into texts, gauges, trophies,
 * particles and sounds. The core's hooks and win fill short lists; perbarui ages them once a frame
 * and also steps the storm and the watcher, which finds events by comparing states. Drawing reads
 * the lists without changing them, in an air layer and a darkness layer over the whole screen. The
 * storm's darkness and the puddles lie in the shared ADEGAN_25, so they are not private to one
 * instance.
 */
import { jepitSatu } from '../../../../runtime/kanvas/easing';
// What is seen and heard of the delayed actions, of WIN gifts and of viewers who join a team.
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { potongAwal } from '../../../../shared/bersih/saring';
import { AKSI_WIN_GIFT } from '../../../../shared/tanjakan/gift-khusus';
import { AKSI_TANJAKAN } from '../../../../shared/tanjakan/tabel';
import { ADEGAN_25, buatAcak, TANDA_TIM } from '../../../kanvas';
import type { AksiTunda, KabarGift, KaitAktor } from '../../../tipe';
import { tambahTerbatas, tuakan } from '../daftar';
import { uPortal } from '../dunia';
import type { KonteksMomen } from '../konteks';
import { buatBadai, gambarAwanBadai, gambarGelapBadai } from './hujan';
import {
  type Gabung,
  gambarBocor,
  gambarGabung,
  gambarMeter,
  gambarParasut,
  gambarPiala,
  gambarTeksApung,
  type MeterBensin,
  type Piala,
  type TeksApung,
} from './lukis';
import { buatPantau } from './pantau';

/** `bensinAwal` is the fuel when it was sent. */
type AksiBensin = AksiTunda & { bensinAwal?: number };

/** Each kind's text, and its place from the car's middle. */
const SERUAN: Readonly<Record<string, readonly [teks: string, u: number, z: number, warna: string]>> = {
  bensin: ['+Bensin', 0, 3.4, '#7DFF8A'],
  kuras: ['Tangki Bocor', 0, 3.4, '#FF8A7A'],
  badai: ['Hujan Badai', 4, 4.2, '#BFD8FF'],
  nitro: ['Nitro', 0, 3.2, '#7FD8FF'],
  perisai: ['Perisai', 0, 3.2, '#7FD8FF'],
  tukang: ['Tukang Jalan', -3, 3.2, '#7DFF8A'],
  lumpur: ['Lumpur', 2, 3, '#C9A57A'],
};
const TETES = { ukuran: 7, warna: '#F2B233' };
/**
 * The sixth place in the line of trophies is the one that gets overwritten when it is full.
 */
const MAKS = { teks: 12, piala: 6, gabung: 4 };

export function buatEfekAksi(k: KonteksMomen) {
  const { G, S, inti, host, partikel, bunyi, sintesis } = k;
  const teks: TeksApung[] = [];
  const meter: MeterBensin[] = [];
  /** They show one after the other: each names its giver in the same place. */
  const piala: Piala[] = [];
  const gabung: Gabung[] = [];
  // These lists age in every frame and bersihkan empties them. The trophies stay out: one ages
  // only while it shows, and those that wait must outlast a clearing.
  const semua = [teks, meter, gabung];
  // One scratch point for all anchors; each drawing must use it before the next call of
  // host.jangkar overwrites it.
  const titik = { x: 0, y: 0 };
  const acak = buatAcak(71);
  const perbaruiBadai = buatBadai(k, acak);
  const pantau = buatPantau(k, acak, () => apung('MOOO!', host.depanU() + 1.5, 3, '#FFFFFF', 26, 1.1));
  let idGabung: string | number | undefined;

  function apung(isi: string, u: number, z: number, warna: string, ukuran = 28, umur = 1.4) {
    tambahTerbatas(teks, { teks: isi, u, z, warna, ukuran, umur, t: 0 }, MAKS.teks);
  }

  // A new action replaces the gauge that is running, so there is at most one. If no starting fuel
  // was recorded, both ends are equal and the gauge stands still. Fuel of 40 becomes a share of
  // 0.4, and values outside 0 to 100 are clamped.
  function tunjukkanBensin({ bensinAwal = S.bensin }: AksiBensin, umur: number) {
    meter[0] = { dari: jepitSatu(bensinAwal / 100), ke: jepitSatu(S.bensin / 100), t: 0, umur };
  }

  // mulai is for the moment an action is sent and kena for the moment it takes effect. The fuel
  // must be noted in mulai, because by kena the old level can no longer be read from S.
  const aktor: KaitAktor = {
    mulai(aksi: AksiBensin) {
      const { kind } = aksi;
      if (kind === 'badai') {
        // With G.t = 10 and a delay of 3 the sky stays dark until 13.5. The maximum keeps a second
        // storm with a shorter delay from cutting the first one's time.
        G.badaiDatang = Math.max(G.badaiDatang, G.t + aksi.tunda + 0.5);
        sintesis('angin');
      } else if (kind === 'bensin' || kind === 'kuras') aksi.bensinAwal = S.bensin;
      else if (kind === 'lumpur') {
        // The puddle outlives the mud's duration by a second; a duration that is missing or 0
        // counts as 6.
        ADEGAN_25.genangan.push({ u: host.u() + 1.5, v: 0.2, t: 0, umur: (AKSI_TANJAKAN.lumpur.detik || 6) + 1 });
      }
    },
    kena(aksi) {
      const { kind } = aksi;
      const ekor = host.belakangU();
      if (kind === 'bensin') {
        bunyi('tnGlug');
        partikel?.sembur('tetes', 10, { ...TETES, u: ekor + 0.8, v: 0.6, z: 1.8, laju: 1.5, umur: 0.7, grav: 10 });
        tunjukkanBensin(aksi, 1.8);
      } else if (kind === 'kuras') {
        bunyi('tnGlug', { balik: true, nada: 0.8 });
        partikel?.sembur('tetes', 14, { ...TETES, u: ekor + 0.6, v: 0.8, z: 0.8, laju: 2, umur: 0.9, grav: 12 });
        tunjukkanBensin(aksi, 2.2);
      } else if (kind === 'badai') bunyi('tnWus2');
      else if (kind === 'tukang') sintesis('palu');
      // Kinds without an entry get no text. The own-property test also keeps a name such as
      // "constructor" from finding something inherited.
      if (!Object.hasOwn(SERUAN, kind)) return;
      const [nama, geser, z, warna] = SERUAN[kind];
      const u = host.u() + geser;
      // The road worker's text would stand 3 behind the car, but is held at the portal when that
      // would put it further back.
      apung(`${nama} ×${aksi.n}`, kind === 'tukang' ? Math.max(uPortal, u) : u, z, warna);
    },
  };

  /** The trophy that shows. Behind a result or the announcement of a special move nobody could read it. */
  const pialaKini = () => (S.fase === 'hasil' || ADEGAN_25.jurus !== null ? undefined : piala.at(0));

  // Queues a trophy for d wins, where the sign picks gain or loss. With diam it joins the line
  // without sound or shake. Names are compared after the cut to 16 characters, so two long names
  // with the same beginning share a trophy.
  function win(d: number, nama = '', diam = false) {
    const naik = d > 0;
    const pengirim = potongAwal(nama, 16);
    // Who gives several one by one has a trophy for all that wait, or nobody else would have his.
    const ada = piala.find((satu, i) => i > 0 && satu.naik === naik && satu.nama === pengirim);
    // A trophy at index 0 is never matched, as it is being read. If one with 7 waits and the same
    // giver sends 1 more, it becomes 8 and keeps its place.
    const n = Math.abs(d) + (ada?.n ?? 0);
    const angka = `${TANDA_TIM[naik ? 'maju' : 'mundur']}${n} WIN`;
    // With fewer than six in line, splice at index 5 finds nothing to remove and appends.
    if (ada) Object.assign(ada, { n, teks: angka });
    // In a full line it takes the place of the last one: the one that shows is being read.
    else piala.splice(MAKS.piala - 1, 1, { naik, n, teks: angka, nama: pengirim, t: 0, umur: 2.3 });
    if (diam) return;
    bunyi(naik ? 'tnPiala' : 'tnRetak');
    if (!naik) k.guncang?.(0.25);
  }

  // Runs in every frame while G.timJoin may keep the same member for long, so the last id is
  // remembered to greet it once. A team other than "mundur" counts as "maju".
  function sambutAnggota() {
    const baru = G.timJoin?.on ? G.timJoin.baru : null;
    if (baru?.id === undefined || baru.id === idGabung) return;
    const { id, nama = '', av } = baru;
    const tim = baru.tim === 'mundur' ? 'mundur' : 'maju';
    idGabung = id;
    tambahTerbatas(gabung, { tim, nama, av, teks: `${potongAwal(nama, 12)} gabung!`, t: 0, umur: 2.2 }, MAKS.gabung);
    bunyi('tnPop', { kuat: 0.7 });
  }

  // Later drawings cover earlier ones: the cloud lies at the back and the rising texts in front.
  // Two passes over the actions put leaks above parachutes whatever their order.
  function gambarUdara(ctx: Ctx) {
    gambarAwanBadai(ctx, host);
    for (const aksi of inti.aktor.aktor) {
      if (aksi.kind === 'bensin' && !aksi.applied) gambarParasut(ctx, host.jangkar('atap', titik), aksi);
    }
    for (const aksi of inti.aktor.aktor) {
      if (aksi.kind === 'kuras' && !aksi.ended) gambarBocor(ctx, host.jangkar('tangki', titik), aksi);
    }
    for (const satu of meter) gambarMeter(ctx, host.jangkar('atap', titik), satu);
    const satuPiala = pialaKini();
    if (satuPiala) gambarPiala(ctx, host.jangkar('atap', titik), satuPiala);
    for (let i = 0; i < gabung.length; i++) {
      gambarGabung(ctx, host.jangkar(gabung[i].tim === 'maju' ? 'bemperBelakang' : 'bemperDepan', titik), gabung[i], i);
    }
    for (const satu of teks) gambarTeksApung(ctx, satu);
  }

  return {
    aktor,
    win,
    // Only the trophy that shows gets older, so the next one starts at t = 0 after the shift, and
    // a result or a special move pauses the line.
    perbarui(dt: number) {
      for (const daftar of semua) tuakan(daftar, dt);
      const satuPiala = pialaKini();
      if (satuPiala) satuPiala.t += dt;
      if (satuPiala && satuPiala.t >= satuPiala.umur) piala.shift();
      perbaruiBadai(dt);
      pantau.perbarui(dt);
      sambutAnggota();
    },
    gambar(ctx: Ctx, lapis: string) {
      if (lapis === 'udara') gambarUdara(ctx);
      else if (lapis === 'layar') gambarGelapBadai(ctx);
    },
    bersihkan() {
      // The arrays are emptied in place, because semua and the functions above hold the same ones.
      for (const daftar of semua) daftar.length = 0;
    },
    // The darkness must not fade into the new round, and the wall's last state must not be
    // compared with the new wall. Trophies and texts go on.
    ronde() {
      ADEGAN_25.gelapBadai = 0;
      pantau.lupakanTembok();
    },
    /** A trophy stands no longer than it takes to read it. */
    belumDibaca: (): KabarGift[] =>
      piala.map(({ naik, n, nama }) => {
        // What is handed on includes the trophy that shows, and merged gifts go out as one with
        // their sum.
        const sisi = naik ? 'maju' : 'mundur';
        return { kind: AKSI_WIN_GIFT[sisi], n, by: nama, sisi, meter: 0 };
      }),
    keadaan: () => ({
      piala: piala.length,
      pialaKini: pialaKini(),
      meter: meter.length,
      gelapBadai: Math.round(100 * ADEGAN_25.gelapBadai) / 100,
    }),
  };
}
