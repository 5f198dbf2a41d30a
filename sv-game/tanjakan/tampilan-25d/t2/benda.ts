// What stands along the hill road. Where it stands follows from the seed alone.
import { modulo } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { acakTetap, hitungKedalaman, infoGambar, RENDER_25, type TitikLayar } from '../../kanvas';
import { DUNIA } from '../../kanvas/seni/dunia';
import { LATAR_ZONA, LAUT_PANTAI, PROPERTI_ZONA, type PropertiZona, SAWAH_KAMPUNG } from '../../kanvas/seni/zona';
import type { RuangInti } from '../../tipe';
import { type Benda, buatPenaruh, lukisBenda, type Pelukis, type Taruh, tampak } from '../klasik/dunia/benda';
import type { Kumpul } from '../klasik/tugas';
import { buatTerowongan, kumpulJembatan } from './bangunan';
import { buatPelukisGerbang, GERBANG_FINIS, GERBANG_START } from './gerbang';
import type { Lampu } from './lampu';
import { cariRuas, MIRING_T2, type ProfilJalan, type RentangU, U_GERBANG_START, uGerbangFinis, zonaDi } from './profil';
import { ZONA_T2 } from './zona';

/** From the far background to the foreground; only low things stand close before the road. */
const BARIS_PROPERTI = [
  { v0: -30, v1: -16, tertinggi: 99, jarak: 8, peluang: 0.6 },
  { v0: -14.5, v1: -7.5, tertinggi: 7.5, jarak: 6.5, peluang: 0.55 },
  { v0: 7.5, v1: 11.5, tertinggi: 3.2, jarak: 6, peluang: 0.45 },
  { v0: 16, v1: 27, tertinggi: 7.5, jarak: 8, peluang: 0.5 },
  // Closer and between those: a view that is wide enough for a whole train of pushers would look bare.
  { v0: -47, v1: -34, tertinggi: 99, jarak: 4, peluang: 0.9 },
  { v0: -29, v1: -19, tertinggi: 99, jarak: 4.5, peluang: 0.9 },
  { v0: -15, v1: -9, tertinggi: 7.5, jarak: 4.5, peluang: 0.8 },
  { v0: 12.5, v1: 16.5, tertinggi: 5.6, jarak: 4.5, peluang: 0.85 },
  { v0: 19, v1: 27, tertinggi: 7.5, jarak: 4.5, peluang: 0.9 },
  { v0: 30, v1: 44, tertinggi: 99, jarak: 4, peluang: 0.9 },
];
/** Half of the widest and of the tallest prop, px. */
const TEPI_PROPERTI = 240;
const kaki = { x: 0, y: 0 };
const JARAK_PAGAR = 3.4;
const KERUCUT = 'poles.t2.jalan.kerucut';

/**
 * Fog is left out because `taruhKabut` places it by its own rules. The height limit of the row
 * keeps tall pictures out of the rows near the road.
 */
const calonProperti = hafalkan((zona: number, baris: number) =>
  PROPERTI_ZONA[ZONA_T2[zona].id].filter(
    ({ nama, tinggi }) => nama !== 'kabut' && tinggi <= BARIS_PROPERTI[baris].tertinggi,
  ),
);

/** A zone's picture repeats across the road, and with it the rows on which no house or tree may stand. */
const BASAH: Partial<Record<string, { baris: readonly number[]; calon: readonly PropertiZona[] }>> = {
  pantai: { baris: LAUT_PANTAI, calon: PROPERTI_ZONA.pantai.filter(({ nama }) => /jukung|batu/.test(nama)) },
  kampung: { baris: SAWAH_KAMPUNG, calon: PROPERTI_ZONA.sawahteh.filter(({ nama }) => /sawah|jerami/.test(nama)) },
};

function calonBasah(zona: number, v: number) {
  const { id } = ZONA_T2[zona];
  const { h, pxPerM } = LATAR_ZONA[id];
  const basah = BASAH[id];
  // The start of the band is subtracted before the modulo, so negative `v` and a band that runs
  // over the picture's edge work too. With h = 100, 4 px per metre and rows 80 to 110, v = -24
  // gives -176, modulo 24, which is below 30 and so wet. Null means dry ground.
  return basah && modulo(v * pxPerM - basah.baris[0], h) < basah.baris[1] - basah.baris[0] ? basah.calon : null;
}

export function buatBendaT2(
  G: Pick<RuangInti, 'track'>,
  lampu: Lampu,
  hostNama: () => string,
  letakMobil: () => number,
) {
  const mulaiMenaruh = buatPenaruh();
  // Passed as a function because `titikBaris` is replaced with a new array on each call; the array
  // itself would stay the first, empty one.
  const lukisGerbang = buatPelukisGerbang(lampu, hostNama, () => titikBaris);
  const kumpulTerowongan = buatTerowongan(lampu);
  const rentang = { uMin: 0, uMax: 0, vMin: 0, vMax: 0 };
  let titikBaris: readonly TitikLayar[] = [];
  let taruh: Taruh;
  let profil: ProfilJalan;
  let uA = 0;
  let uB = 0;

  function menutupi({ id, x, y, skala, cermin }: Benda) {
    const info = infoGambar(id);
    if (!info) return false;
    const w = info.w * skala;
    // A mirrored picture has its pivot measured from the other side.
    const kiri = x - (cermin ? info.w - info.pivot[0] : info.pivot[0]) * skala;
    const atas = y - info.pivot[1] * skala;
    for (const p of titikBaris) {
      // Only the middle 80% of the width and the upper 70% of the height count as covering, so a
      // point at the rim of a picture does not fade it.
      if (p.x > kiri + 0.1 * w && p.x < kiri + 0.9 * w && p.y > atas && p.y < atas + 0.7 * info.h * skala) return true;
    }
    return false;
  }

  const lukisProperti: Pelukis = (ctx, benda) => {
    if (!tampak(benda)) return false;
    // Only things on the positive side of the road, towards the foreground, can stand in front of
    // the row. The factor multiplies, so fog that already has 0.7 goes down to 0.245.
    if (benda.v > 0 && menutupi(benda)) benda.alfa *= 0.35;
    return lukisBenda(ctx, benda);
  };

  const lukisBercahaya: Pelukis = (ctx, benda) => {
    const info = infoGambar(benda.id);
    // `lukisProperti` runs here, inside the condition: it paints the prop, and a prop that is out
    // of sight adds no light either.
    if (!info || !lukisProperti(ctx, benda)) return;
    const { x, y, skala } = benda;
    // The light sits a quarter down the picture. With a height of 200, a pivot at 190 and scale
    // 0.5 it is 70 px above the foot.
    lampu.tambah(x, y + (0.25 * info.h - info.pivot[1]) * skala, Math.max(26, 0.55 * info.w * skala));
  };

  /** Not at the start, the fuel station, the finish gate, the bridge or the tunnel. */
  function bebas(u: number, v: number) {
    // Most zones are limited across the road as well: at the start a prop at v = 13 is refused and
    // one at v = 16 may stand. The bridge clears its whole stretch at any `v`.
    const { finish, jembatan, terowongan } = profil;
    const gerbang = uGerbangFinis(G.track);
    const jauh = Math.abs(v);
    return !(
      (u > -24 && u < 30 && jauh < 14) ||
      (v < -3.5 && v > -30 && u > finish - 4 && u < finish + 34) ||
      (u > gerbang - 4 && u < gerbang + 8 && jauh < 12) ||
      (u > jembatan.u0 - 3 && u < jembatan.u1 + 3) ||
      (u > terowongan.u0 - 4 && u < terowongan.u1 + 4 && jauh < 18)
    );
  }

  const taruhBebas = (id: string, u: number, v: number, lukis = lukisProperti) =>
    bebas(u, v) ? taruh(id, u, v, lukis) : null;
  // The same cell, salt and seed give the same number, which keeps props in place from frame to
  // frame. Rows add their index to salts 101, 111, 121, 131 and 141, so ten rows just fit: an
  // eleventh would share numbers with the first row and with the fog at 151.
  const acak = (sel: number, garam: number) => acakTetap(sel, garam, profil.seed);
  const terlihat = (u: number, tepi: number) => u > uA - tepi && u < uB + tepi;

  function taruhBaris(baris: number) {
    const { v0, v1, jarak, peluang } = BARIS_PROPERTI[baris];
    // Cells are counted from the world's origin, not from the view's edge, so a moving camera only
    // adds and drops cells at the ends.
    for (let c = Math.floor(uA / jarak); c <= Math.ceil(uB / jarak); c++) {
      if (acak(c, 101 + baris) > peluang) continue;
      // Uses the first 80% of the cell, so neighbours in a row never touch: with `jarak` 8, cell 5
      // and a draw of 0.5 the prop stands at 43.2, and at least 1.6 m remain to the next cell's.
      const u = (c + 0.8 * acak(c, 111 + baris)) * jarak;
      const v = v0 + (v1 - v0) * acak(c, 121 + baris);
      // Most of the range lies beside the screen, and every prop costs a place in the depth order.
      const { x, y } = RENDER_25.proj.keLayar(u, v, 0, kaki);
      if (x < -TEPI_PROPERTI || x > RENDER_25.W + TEPI_PROPERTI || y < -60 || y > RENDER_25.H + 2 * TEPI_PROPERTI)
        continue;
      const zona = zonaDi(profil, u);
      const calon = calonBasah(zona, v) ?? calonProperti(zona, baris);
      // An empty list gives undefined here, and the cell then stays bare.
      const pilihan = calon[Math.floor(acak(c, 131 + baris) * calon.length)];
      const benda = pilihan && taruhBebas(pilihan.id, u, v, pilihan.cahaya ? lukisBercahaya : lukisProperti);
      if (!benda) continue;
      benda.cermin = acak(c, 141 + baris) < 0.5;
    }
  }

  function taruhKabut() {
    for (let c = Math.floor(uA / 9); c <= Math.ceil(uB / 9); c++) {
      const u = 9 * c + 6 * acak(c, 151);
      if (ZONA_T2[zonaDi(profil, u)].id !== 'hutan' || acak(c, 152) > 0.55) continue;
      const v = acak(c, 153) < 0.5 ? -8 - 16 * acak(c, 154) : 9 + 14 * acak(c, 155);
      // Drifts up to 1.5 m either way, with the cell as phase so that banks do not sway in step.
      // Zone and depth use the undrifted `u`, so swaying changes neither.
      const hanyut = 1.5 * Math.sin(0.2 * RENDER_25.waktu + c);
      const kabut = taruh('poles.t2.hutan.kabut', u + hanyut, v, lukisProperti, hitungKedalaman(u, v) + 0.5);
      kabut.alfa = 0.7;
      kabut.skala *= 1.6;
    }
  }

  function taruhPerabotJalan() {
    const { U, S, terowongan } = profil;
    for (let m = cariRuas(profil, uA), akhir = cariRuas(profil, uB); m <= akhir; m++) {
      const curam = S[m] >= MIRING_T2.curam[0];
      const rambu = curam ? 'poles.t2.jalan.rambu-tanjakan' : 'poles.t2.jalan.rambu-kanan';
      if ((curam || S[m] < 0) && terlihat(U[m], 0)) taruhBebas(rambu, U[m] - 2, 5.6);
      if (!curam) continue;
      // Counted from the slope's start: counted from the view's edge, the rails would travel with the camera.
      const awal = U[m] + 2 + JARAK_PAGAR * Math.max(0, Math.ceil((uA - U[m] - 2) / JARAK_PAGAR));
      for (let u = awal; u < Math.min(uB, U[m + 1] - 1); u += JARAK_PAGAR) {
        taruhBebas('poles.t2.jalan.pagar-pengaman', u, -5.3);
      }
    }
    for (let k = Math.floor(uA / 25); k <= Math.ceil(uB / 25); k++) taruhBebas('poles.t2.jalan.patok', 25 * k + 4, 5.4);
    for (let k = Math.floor(uA / 18); k <= Math.ceil(uB / 18); k++) {
      const u = 18 * k + 9;
      if (ZONA_T2[zonaDi(profil, u)].malam) taruhBebas('poles.t2.jalan.lampu-jalan', u, -7, lukisBercahaya);
    }
    // Leaves the function when the entrance is out of view, so furniture that does not belong to
    // the tunnel has to be placed above this line.
    if (!terlihat(terowongan.u0, 4)) return;
    taruh(KERUCUT, terowongan.u0 - 4, -4.4, lukisProperti);
    taruh(KERUCUT, terowongan.u0 - 7, -4.6, lukisProperti);
    taruh(KERUCUT, terowongan.u0 - 4, 4.6, lukisProperti);
  }

  function taruhGerbang(id: string, u: number) {
    // Sorted by the middle of the road instead of by the post at -5.3 where it stands, since the
    // gate spans the lanes.
    if (terlihat(u, 12)) taruh(id, u, -5.3, lukisGerbang, hitungKedalaman(u, 0) - 0.01);
  }

  return (kumpul: Kumpul, titik: readonly TitikLayar[], profilKini: ProfilJalan, zonaStart: RentangU | null) => {
    const { jembatan, terowongan } = profilKini;
    const uMobil = letakMobil();
    // The helpers read `profil`, `titikBaris`, `taruh`, `uA` and `uB` from the closure, so all
    // five are set before the first of them runs.
    profil = profilKini;
    titikBaris = titik;
    taruh = mulaiMenaruh(kumpul);
    RENDER_25.proj.terlihat(RENDER_25.W, RENDER_25.H, 14, rentang);
    uA = rentang.uMin - 6;
    uB = rentang.uMax + 16;
    for (let baris = 0; baris < BARIS_PROPERTI.length; baris++) taruhBaris(baris);
    taruhKabut();
    taruhPerabotJalan();
    taruhGerbang(GERBANG_START, U_GERBANG_START);
    taruhGerbang(GERBANG_FINIS, uGerbangFinis(G.track));
    // Tests the whole span with a margin, not just its start, so the structure is still placed
    // while the view is in the middle of it.
    if (jembatan.u1 > uA - 10 && jembatan.u0 < uB + 10) kumpulJembatan(taruh, jembatan, uMobil);
    if (terowongan.u1 > uA - 30 && terowongan.u0 < uB + 30) kumpulTerowongan(taruh, terowongan, uMobil);
    if (zonaStart && terlihat(zonaStart.u1, 0)) {
      taruh('poles.ui.bendera-target', zonaStart.u1, DUNIA.jalan.pita.aspal[0] - 0.9);
    }
  };
}
