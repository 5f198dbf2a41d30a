/*
 * Shows the state of the race as a river, two boats with crews, and the scenes of the gifts. The
 * order within `update` carries the data: bows and lanes go into a shared context, the scenes run
 * on it and return shake and sway, the boats are placed with these, and then the rowers are posed
 * and their blades throw spray. Seating runs on a slower timer of its own. One scratch vector and
 * a few records are refilled throughout, so whoever is handed them must not keep them.
 */
import { type Scene, Vector3 } from 'three';
import type { Render3d } from '../../../runtime/tiga-d/penggambar';
import { DAFTAR_SISI_PACU, type SisiPacu } from '../../../shared/pacu';
import type { MesinSuara } from '../../../shared/suara/mesin';
import { buatDuniaSungai } from '../../bersama/dunia';
import type { GoyangPerahu } from '../adegan/aksi/panggung';
import { buatSutradaraAksiPacu, type KonteksAksiPacu } from '../adegan/aksi/sutradara';
import {
  buatPerahuPacu,
  type GayaDayung,
  type GerakPerahu,
  gerakkanPerahuPacu,
  posisiUjungDayung,
} from '../adegan/perahu';
import { buatAwakPacu } from '../adegan/perahu/awak';
import { buatRombongan } from '../adegan/perahu/sosok';
import { buatPestaPacu } from '../adegan/pesta';
import type { IntiPacu } from '../inti';
import { xPerahu, zHaluan } from '../inti/keadaan';
import {
  JARAK_LAJUR_PACU,
  PANJANG_PERAHU_PACU,
  TINGGI_APUNG_PACU,
  WARNA_KEMBANG_API_PACU,
  WARNA_PERAHU_KAWAN,
  WARNA_PERAHU_LAWAN,
  WARNA_PESTA_PACU,
  type WarnaPerahuPacu,
} from '../tetapan';

interface OpsiPanggung {
  inti: IntiPacu;
  scene: Scene;
  rend: Render3d;
  suara: MesinSuara | null;
  cipratkan(titik: Vector3, kuat: number): void;
  /** The river was built anew for another course length, and stands. */
  onDuniaBaru(): void;
}

const SELANG_SUSUN = 0.3;
/** A hidden page draws nothing, and plays none of its flashes. */
const KILAU_MAKS = 64;
const PUTARAN = 2 * Math.PI;
const SEPARUH = PANJANG_PERAHU_PACU / 2;

/** Builds the river, the boats and the actions' director, and poses them as the rules have decided. */
export function buatPanggungPacu({ inti, scene, rend: { q }, suara, cipratkan, onDuniaBaru }: OpsiPanggung) {
  const { S, s, irama, regu, tampak } = inti;
  // A lean preset gets fewer rowers and, further down, fewer blades that splash.
  const hemat = q.partikel < 0.6;
  const pendayung = hemat ? 18 : 26;
  // Two arms for each of both boats' rowers, dancers and helmsmen.
  const rombongan = buatRombongan(4 * (pendayung + 2));
  const titik = new Vector3();
  let panjang = S.panjang;
  let dunia = bangunDunia();

  // Reads `panjang`, which must hold the new length before the call. The world is returned before
  // it is ready.
  function bangunDunia() {
    const baru = buatDuniaSungai({ scene, q, panjang });
    // The race goes on between bare banks.
    baru.siap.catch(console.warn);
    return baru;
  }

  function buatJalur(warna: WarnaPerahuPacu) {
    const perahu = buatPerahuPacu(warna, pendayung, rombongan);
    scene.add(perahu.g);
    // The glow is the accent as a number, so the accent has to be written as # and six hex digits:
    // #ff8000 gives 0xff8000.
    const awak = buatAwakPacu(perahu, {
      warnaTim: warna.aksen,
      warnaGlow: Number.parseInt(warna.aksen.slice(1), 16),
    });
    return { perahu, awak, kayuhan: 0 };
  }

  const jalur = { kawan: buatJalur(WARNA_PERAHU_KAWAN), lawan: buatJalur(WARNA_PERAHU_LAWAN) };
  scene.add(rombongan.g);
  const pesta = buatPestaPacu(scene, { partikel: q.partikel });
  const aksi = buatSutradaraAksiPacu({
    ...{ scene, q, suara, cipratkan },
    onSorak(tim, daftar) {
      for (const nama of daftar) jalur[tim].awak.sorak(nama);
    },
  });
  // `xL` is set once, since Lawan keeps its lane; the other three are refilled in each `update`.
  const konteks: KonteksAksiPacu = {
    bowK: 0,
    xK: 0,
    bowL: 0,
    xL: JARAK_LAJUR_PACU,
  };
  const gerak: GerakPerahu = { fase: 0, tenaga: 1, gaya: 'diam', laju: 0, naik: TINGGI_APUNG_PACU };
  const antreKilau: [SisiPacu, string, number][] = [];
  let faseLawan = 0.9;
  let tungguSusun = 0;
  let versiDuduk = -1;
  let bernama = s.namaPendayung;
  const berlomba = () => S.fase === 'main' && !S.jeda;

  // Seats the crews again only when the supporters' version or the switch for names has changed.
  // Queued flashes come after the seating, so that a newcomer's name already has its place.
  function susunAwak() {
    tungguSusun = SELANG_SUSUN;
    if (regu.versi === versiDuduk && s.namaPendayung === bernama) return;
    versiDuduk = regu.versi;
    bernama = s.namaPendayung;
    for (const g of DAFTAR_SISI_PACU) jalur[g].awak.susun(bernama ? regu.kursi(g, jalur[g].awak.n) : []);
    for (const [g, nama, lv] of antreKilau.splice(0)) jalur[g].awak.kilau(nama, lv);
  }

  // A boat's origin is its middle, half a length behind the bow, towards greater z. The two bob at
  // different rates, so they do not move as one. `dayung` reads the height set here and has to
  // come later.
  function apungkan(K: GoyangPerahu, L: GoyangPerahu) {
    const c = tampak.jam;
    const kawan = jalur.kawan.perahu.g;
    const lawan = jalur.lawan.perahu.g;
    kawan.position.set(konteks.xK, TINGGI_APUNG_PACU + 0.03 * Math.sin(1.3 * c) + K.angkat, konteks.bowK + SEPARUH);
    kawan.rotation.set(
      0.01 * Math.sin(1.1 * c) + K.pitch,
      -0.02 * S.kemudi + K.yaw,
      0.015 * Math.sin(0.9 * c) + K.roll,
    );
    lawan.position.set(konteks.xL, TINGGI_APUNG_PACU + 0.03 * Math.sin(1.2 * c + 1) + L.angkat, konteks.bowL + SEPARUH);
    lawan.rotation.set(L.pitch, L.yaw, 0.015 * Math.sin(0.8 * c + 2) + L.roll);
  }

  // After the race just one crew cheers: on a loss the comparison is false for Kawan and true for
  // Lawan.
  function gayaAwak(kawan: boolean): GayaDayung {
    if (S.fase === 'hasil') return kawan === (S.hasil === 'menang') ? 'menang' : 'lesu';
    return berlomba() ? 'dayung' : 'diam';
  }

  // Kawan rows to the phase of the rhythm, Lawan to a clock of its own. The pose comes before the
  // spray, which starts from the blades' tips.
  function dayung(g: SisiPacu) {
    const kawan = g === 'kawan';
    const { perahu, awak } = jalur[g];
    const { tenaga } = irama.I;
    gerak.gaya = gayaAwak(kawan);
    // Outside a race the phase is only a clock for cheering and idling.
    if (berlomba()) gerak.fase = kawan ? irama.fase() : faseLawan;
    else gerak.fase = 2 * tampak.jam + (kawan ? 0 : 0.9);
    // A crew without any power still rows at 0.35, and full power gives 1.
    gerak.tenaga = kawan ? 0.35 + 0.65 * tenaga : 0.8;
    gerak.laju = kawan ? S.lajuK : S.lajuL;
    gerak.naik = perahu.g.position.y;
    gerakkanPerahuPacu(perahu, gerak);
    awak.timpaPose(tampak.jam);

    // Spray comes once a stroke, in the frame where the count of whole turns changes: phase 12.5
    // is still turn 1, 12.6 is turn 2.
    const kayuhan = Math.floor(gerak.fase / PUTARAN);
    if (!berlomba() || kayuhan === jalur[g].kayuhan) return;
    jalur[g].kayuhan = kayuhan;
    for (let i = 0; i < perahu.pendayung.length; i += hemat ? 3 : 2) {
      posisiUjungDayung(perahu.pendayung[i], titik);
      cipratkan(titik, kawan ? 0.4 + tenaga : 0.9);
    }
  }

  // `sembur` is a store that drains by 4 a second and gives at most four splashes a frame. At 2.5
  // it throws three, and after a frame of 0.1 s it stands at 2.1.
  function semburLawan(dt: number) {
    for (let sisa = Math.min(4, Math.ceil(tampak.sembur)); sisa > 0; sisa--) {
      const z = konteks.bowL + PANJANG_PERAHU_PACU + 1 + 4 * Math.random();
      cipratkan(titik.set(konteks.xL + 2 * Math.random() - 1, 0, z), 1.6);
    }
    tampak.sembur = Math.max(0, tampak.sembur - 4 * dt);
  }

  function ikutiPanjang() {
    if (panjang === S.panjang) return;
    panjang = S.panjang;
    dunia.buang();
    dunia = bangunDunia();
    // Called on failure too: the old world is gone in either case.
    dunia.siap.then(onDuniaBaru, onDuniaBaru);
  }

  function update(dt: number) {
    ikutiPanjang();
    pesta.update(dt);
    tungguSusun -= dt;
    if (tungguSusun <= 0) susunAwak();
    for (const g of DAFTAR_SISI_PACU) jalur[g].awak.update(dt);
    konteks.bowK = zHaluan(S, 'kawan');
    konteks.bowL = zHaluan(S, 'lawan');
    konteks.xK = xPerahu(S, 'kawan');
    const efek = aksi.update(dt, tampak.jam, konteks);
    // The stronger shake wins; adding them up would let the value grow from frame to frame.
    S.guncang = Math.max(S.guncang, efek.guncang);
    apungkan(efek.goyang, efek.goyangL);
    // One stroke a beat: at 120 bpm two full turns a second. It stands still during a pause.
    if (berlomba()) faseLawan += (s.bpm / 60) * PUTARAN * dt;
    for (const g of DAFTAR_SISI_PACU) dayung(g);
    semburLawan(dt);
    // The loudest cause counts, not the sum: full power alone gives 0.6, a clash at least 0.8. The
    // last metres and the result override it with 1.
    const riuh = Math.max(efek.sorak, S.adu ? 0.8 : 0, 0.2 + (berlomba() ? 0.4 * irama.I.tenaga : 0));
    titik.set(0, 0, (konteks.bowK + konteks.bowL) / 2 + SEPARUH - 6);
    dunia.update(dt, tampak.jam, titik, S.fase === 'hasil' || S.finis100 ? 1 : riuh);
  }

  return {
    ...{ aksi, pesta, update, kawan: jalur.kawan.perahu, lawan: jalur.lawan.perahu },
    // A getter, because a new course length replaces the world; a plain field would go on giving
    // the one that was freed.
    get dunia() {
      return dunia;
    },
    // Only queues the flash; the next seating plays it. Once the queue is full, further ones are
    // dropped.
    kilau(g: SisiPacu, nama: string, lv: number) {
      if (antreKilau.length < KILAU_MAKS) antreKilau.push([g, nama, lv]);
    },
    rayakan(g: SisiPacu) {
      const z = zHaluan(S, g);
      // The same vector is set again for the fireworks below, so the confetti has to read its
      // point during this call.
      pesta.konfeti(titik.set(xPerahu(S, g), 11, z - 6), WARNA_PESTA_PACU[g], 280);
      // The shot of the finish looks back across the river; only the champion's and the base shot see the sky ahead.
      if (S.juara || s.sinematik === 'mati') titik.set(0, 24, z - 30);
      else titik.set(g === 'kawan' ? 28 : -28, 8, z + 20);
      pesta.kembangApi(titik, WARNA_KEMBANG_API_PACU[g], S.juara ? 9 : 4, 0.4);
    },
  };
}
