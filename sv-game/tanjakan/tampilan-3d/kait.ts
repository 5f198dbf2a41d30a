import type { Partikel, Warna3 } from '../../runtime/tiga-d/partikel';
import { buatPemanasGambar } from '../../runtime/tiga-d/pemanas';
import { acakAntara, acakSekitar } from '../../shared/acak';
import { jepit } from '../../shared/bersih/saring';
import { DASAR_TANJAKAN } from '../../shared/tanjakan/tabel';
import { BENSIN_JERIKEN } from '../inti/langkah';
import type { GayaFinish, KaitTampilan, KonteksInti, Lintasan, TemaArena } from '../tipe';
import { createFinish, type Finish3d } from './benda/finish';
import { buatJerikenJalan3d, type JerikenJalan3d, type JerikenTampak } from './benda/jeriken';
import { buatTembokStart3d } from './benda/tembok';
import type { Dunia3d } from './dunia';
import { buatPenyediaDunia } from './dunia/berikut';
import { buatEfekTanjakan3d } from './efek';
import { WARNA_EFEK } from './efek/label-dunia';
import { hitungTertinggal } from './kamera';
import { buatKotakLayar } from './kotak-layar';
import { buatMobilHost3d } from './mobil';
import { jenisDasar } from './pendorong';
import { lajuMobil, type Panggung3d, type Ruang3d } from './ruang';
import { buatSinemaPerang3d } from './war';

/** Look-ahead of the camera at a round's start, m. */
const PANDANG_AWAL = 4;
/**
 * How much the picture widens for a train of pushers: whoever paid for a vehicle sees it. Upright this holds three a
 * team; in a wider one nobody could make out the car.
 */
const MUAT_MAKS = { tegak: 2, datar: 2.6 };
/** How far a train may move the car from the middle of the picture, as a part of its width: the gift lists begin there. */
const GESER_MAKS = 0.18;
/** From the car's centre to its roof, m. */
const TINGGI_MOBIL = 2.3;
const WARNA_DAUN: Partial<Record<TemaArena['kunci'], number>> = { salju: 0xffffff, gurun: 0xc89a5a, bulan: 0x8d93a3 };
const DAUN_HIJAU = 0x4f9a3f;
const WARNA_KONFETI: readonly Warna3[] = [
  [3, 0.8, 0.6],
  [0.8, 3, 1],
  [0.8, 1.6, 3.4],
  [3.2, 2.6, 0.6],
];
const WARNA_BATA = 0xb5523a;
/** Seconds of a result after which the next world is built. */
const JEDA_SIAPKAN = 4;

const kilau: Partikel = { c0: [3, 2.6, 0.6], life: 0.7, s0: 0.3, s1: 0.05, grav: 8 };
const konfeti: Partikel = { s0: 0.45, s1: 0.2, drag: 0.8, grav: 9 };

const saluran = (warna: number, geser: number) => 0.1 + (0.9 * ((warna >> geser) & 255)) / 255;

/** The 3D view's answers to the core: it draws what the core decided, frame by frame. */
export function buatKaitTanjakan3d(konteks: KonteksInti, panggung: Panggung3d): KaitTampilan {
  const { S } = konteks;
  const { scene, camera, rig, fx, rend } = panggung;
  const model = buatMobilHost3d(scene);
  const tembok = buatTembokStart3d(scene, fx, { h: () => 0 });
  const G: Ruang3d = Object.assign(konteks.G, panggung, {
    model,
    bebas: buatKotakLayar(camera),
    debu: [1, 1, 1] as Warna3,
    debuHex: 0,
    daun: DAUN_HIJAU,
    geserTembok(x: number) {
      tembok.group.position.x = x;
      // Only the wall of a round that is lost on time is moved, and that one cannot break.
      tembok.tulisKuat(x === 0);
    },
  });
  const efek = buatEfekTanjakan3d(G, konteks);
  const perang = buatSinemaPerang3d(G, konteks.adu.st);
  const panaskanGambar = buatPemanasGambar(scene, rend.renderer);

  const penyedia = buatPenyediaDunia(scene, rend.q.shadow);
  let dunia: Dunia3d | undefined;
  let finish: Finish3d | undefined;
  let jeriken: JerikenJalan3d | undefined;
  let pandang = PANDANG_AWAL;
  const tanda = { ...G.st, t: 0 };
  const sirine: Record<string, number> = {};

  function pasangFinish(track: Lintasan, gaya: GayaFinish) {
    // A shader lives as long as a material uses it: the new gate is drawn before the old one is freed.
    finish?.group.removeFromParent();
    if (finish) G.setelahGambar.push(finish.dispose);
    finish = createFinish(scene, track, gaya);
  }

  function sorotMobil() {
    const { car } = konteks;
    if (car) rig.target.set(car.x, car.y, 0);
  }

  function rayakan() {
    const { x, y } = model.root.position;
    rend.pulseBloom(1.2);
    rig.punch(1.25, DASAR_TANJAKAN.jedaHasil, G.t);
    for (let i = 0; i < 160; i++) {
      konfeti.x = x + acakSekitar(4);
      konfeti.y = y + 4;
      konfeti.z = acakSekitar(2);
      konfeti.vx = acakSekitar(8);
      konfeti.vy = acakAntara(6, 20);
      konfeti.vz = acakSekitar(4);
      konfeti.life = acakAntara(1.4, 2.4);
      konfeti.c0 = WARNA_KONFETI[i % WARNA_KONFETI.length];
      fx.sparks.emit(konfeti);
    }
  }

  /** A wall that still stands, as when the time at the start ran out, stays whole. */
  function kalahkan(jebol: boolean) {
    if (jebol) {
      tembok.set(0, S.hpMax, true);
      fx.explode(tembok.group.position.x + 0.4, 1.5, 0, 2.2, -1, { debris: WARNA_BATA });
    }
    rig.shake(0.9);
    rend.pulseBloom(1.4);
    rig.punch(1.3, DASAR_TANJAKAN.jedaHasil, G.t);
  }

  /** Looks ahead when the car is fast, and holds the whole train of pushers. */
  function arahkanKamera(dt: number) {
    const { car } = konteks;
    if (!car) return;
    pandang += (jepit(0.32 * lajuMobil(G), -6, 9) - pandang) * Math.min(1, 1.5 * dt);
    rig.lookAhead = pandang;
    sorotMobil();
    if (!G.kereta) return;
    const muatMaks = MUAT_MAKS[camera.aspect < 1 ? 'tegak' : 'datar'];
    // Whoever is too far away to be in any picture does not move it off the others.
    const jangkauan = (0.5 + GESER_MAKS) * muatMaks * rig.width;
    const kiri = car.x - jepit(car.x - G.kereta.kiri + 3, 5, jangkauan);
    const kanan = car.x + jepit(G.kereta.kanan + 3 - car.x, 5, jangkauan);
    const sisi = Math.max(car.x - kiri, kanan - car.x) / (0.5 + GESER_MAKS);
    rig.muatTo = jepit(Math.max((kanan - kiri) / 0.92, sisi) / rig.width, 1, muatMaks);
    const lebar = rig.width * rig.muat;
    const tertinggal = hitungTertinggal(lajuMobil(G), lebar);
    const batas = GESER_MAKS * lebar;
    rig.geserTo = jepit((kiri + kanan) / 2 - car.x, tertinggal - batas, tertinggal + batas);
  }

  /** Says who pushes, clear of the car. */
  function namai() {
    const { x, y } = model.root.position;
    const [depan, belakang] = model.bemper;
    G.bebas.kosongkan();
    G.bebas.tambah(x - belakang, y - 1.4, x + depan, y + TINGGI_MOBIL);
    efek.label();
  }

  function bunyikan() {
    const { suara, st } = G;
    const { car } = konteks;
    if (!suara || !car) return;
    const { burnout } = st;
    const selip = st.gas && car.roda.some((roda) => roda.selip);
    suara.mesin(burnout ? 0.75 : Math.min(1, Math.hypot(car.vx, car.vy) / 38), st.gas || burnout, selip || burnout);
    suara.musik(true, jepit(Math.max(konteks.adu.st.lv, perang.lvMusik()), 1, 3));
    // Sirens go by the vehicle that is drawn.
    for (const kind in sirine) sirine[kind] = 0;
    if (S.fase !== 'hasil') {
      for (const { kind, selesai } of konteks.antre.aktor) {
        if (selesai) continue;
        const dasar = jenisDasar(kind);
        sirine[dasar] = (sirine[dasar] ?? 0) + 1;
      }
    }
    suara.kendaraan(sirine);
  }

  function gambar(dt: number) {
    const { car, track } = konteks;
    if (!car || !track) return;
    // The effects stand on the car as it is now.
    model.root.position.set(car.x, car.y, 0);
    efek.update(dt);
    perang.update(dt);
    Object.assign(tanda, G.st).t = G.t;
    model.update(car, dt, tanda);
    perang.setelahModel();
    tembok.set(S.hp, S.hpMax, S.jebol, G.D());
    tembok.update(dt, G.t);
    finish?.update(dt, G.t, S.finishT > 0 ? Math.min(1, S.finishT / S.aturan.tahanFinish) : 0);
    jeriken?.update(G.t);
    arahkanKamera(dt);
    rig.update(dt, G.t);
    // The tags are placed by the camera as it stands now.
    camera.updateMatrixWorld();
    namai();
    dunia?.update(dt, car.x, car.y, camera);
    fx.update(dt, track.h, camera, rend.renderer);
    G.hud.update?.(konteks.keadaanHud());
    // Placing the tags reads their sizes: by now the HUD has written all that it will.
    G.hud.orangSelesai?.(G.bebas.daftar);
    bunyikan();
    efek.luarLayar.sembunyikan();
    rend.render(dt);
    efek.luarLayar.pulihkan();
    // By then the result stands still.
    if (S.fase === 'hasil' && S.faseT > JEDA_SIAPKAN) penyedia.siapkan(S.ronde + 1, S.aturan.panjangArena);
    if (G.setelahGambar.length > 0) for (const panggil of G.setelahGambar.splice(0)) panggil();
  }

  // The glow and each pool are drawn once before the round begins, so that the first impact waits for nothing.
  for (const kolam of [fx.fire, fx.sparks, fx.smoke, fx.dust]) kolam.emit({ s0: 0.001, life: 0.3 });
  fx.debris.emit(0, 0, 0, 0, 0, 0, 0.001, 0, 0.3);
  rend.pulseBloom(0.02);

  return {
    ...efek.kait,
    panaskanSatu: () => efek.kait.panaskanSatu?.() || perang.panaskan() || panaskanGambar(),
    pasangLintasan({ track, tema, gaya, jeriken: daftar }) {
      dunia?.dispose();
      jeriken?.dispose();
      dunia = penyedia.ambil(track, tema);
      pasangFinish(track, gaya);
      jeriken = buatJerikenJalan3d(scene, track, daftar);
      G.world = dunia;
    },
    ronde({ tema }) {
      G.debu = [saluran(tema.jalan, 16), saluran(tema.jalan, 8), saluran(tema.jalan, 0)];
      G.debuHex = tema.sisi;
      G.daun = WARNA_DAUN[tema.kunci] ?? DAUN_HIJAU;
      tembok.reset(S.hpMax);
      perang.reset();
      sorotMobil();
      rig.lookAhead = PANDANG_AWAL;
      rig.snap();
      G.saatRonde?.();
    },
    finish(gaya) {
      if (konteks.track && finish?.gaya !== gaya) pasangFinish(konteks.track, gaya);
    },
    mobil: model.ganti,
    sinematik: perang.atur,
    varian: () => model.varian,
    jerikenDiambil(_indeks, can: JerikenTampak) {
      if (can.m) can.m.visible = false;
      if (can.ring) can.ring.visible = false;
      const y = konteks.track?.h(can.x) ?? 0;
      efek.pop(`+${BENSIN_JERIKEN}% bensin`, WARNA_EFEK.bantu, can.x, y + 3, 0.9, 1.4);
      for (let i = 0; i < 30; i++) {
        kilau.x = can.x;
        kilau.y = y + 1;
        kilau.vx = acakSekitar(4);
        kilau.vy = acakAntara(2, 8);
        kilau.vz = acakSekitar(2);
        fx.sparks.emit(kilau);
      }
    },
    hasil: (hasil, { alasan }) => (hasil === 'menang' ? rayakan() : kalahkan(alasan !== 'zonaStart')),
    pulih() {
      tembok.set(S.hp, S.hpMax, S.jebol, G.D());
      sorotMobil();
      rig.snap();
    },
    gambar,
  };
}
