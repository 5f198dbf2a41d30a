// The plantation and the roadside. Every place follows from a slot's number and the track's seed; nothing is stored.
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { campur } from '../../../../shared/kurva';
import { acakTetap, ambilKualitas25, infoGambar, RENDER_25, type RentangJalan, type TitikLayar } from '../../../kanvas';
import { DUNIA } from '../../../kanvas/seni/dunia';
import { type Benda, gambarUmbul, keluarga, lukisBenda, type Taruh, tampak } from './benda';
import { type GudangKabut, KABUT_SETINGKAT } from './kabut';
import { uPortal } from './portal';
import { temaKini } from './tanah';

const { jarakTanamM, jauh, dekat, tiangBunting, patokKm, pondok, hias } = DUNIA.sawit;
const idSawit = keluarga('sawit');
const ALFA_MENUTUPI = 0.35;

const tingkatKabut = (v: number) => Math.round(Math.min(0.32, 0.04 + (Math.abs(v) - 9) * 0.016) / KABUT_SETINGKAT);

/** Whether a tree's crown lies over one of the points. */
function menutupi({ id, x, y, skala }: Benda, titik: readonly TitikLayar[]) {
  const info = infoGambar(id);
  if (!info) return false;
  const kiri = x - info.pivot[0] * skala;
  const atas = y - info.pivot[1] * skala;
  for (const satu of titik) {
    const fx = (satu.x - kiri) / (info.w * skala);
    const fy = (satu.y - atas) / (info.h * skala);
    if (fx > 0.12 && fx < 0.88 && fy > 0 && fy < 0.62) return true;
  }
  return false;
}

export function buatKebun(kabut: GudangKabut) {
  const tiangBerikut = { x: 0, y: 0 };
  // Of the frame that is being collected.
  let taruh: Taruh;
  let rentang: RentangJalan;
  let seed = 1;
  let finis = 0;

  const acak = (slot: number, garam: number) => acakTetap(slot, garam, seed);
  const pilih = (daftar: readonly string[], slot: number, garam: number) =>
    idSawit(daftar[Math.floor(acak(slot, garam) * daftar.length)]);
  const diPom = (u: number, v: number) => v < -3.5 && u > finis - 2 && u < finis + 28;
  const lapang = (u: number, v: number) => diPom(u, v) || (Math.abs(v) < 8 && u > uPortal - 6 && u < uPortal + 4);
  const slotAwal = (jarak: number) => Math.floor(rentang.uMin / jarak);
  const slotAkhir = (jarak: number) => Math.ceil(rentang.uMax / jarak);

  function lukisPohon(ctx: Ctx, pohon: Benda) {
    if (!tampak(pohon)) return;
    const { id, x, y, skala, cermin, nomor } = pohon;
    const img = nomor ? kabut.ambilSpriteKabut(id, nomor, temaKini().kabut) : null;
    const info = infoGambar(id);
    if (!img || !info) return void lukisBenda(ctx, pohon);
    ctx.save();
    ctx.transform(cermin ? -skala : skala, 0, 0, skala, x, y);
    ctx.drawImage(img, -info.pivot[0], -info.pivot[1], info.w, info.h);
    ctx.restore();
  }

  function lukisTiang(ctx: Ctx, tiang: Benda) {
    const { proj, W } = RENDER_25;
    const u = tiang.u + tiangBunting.jarakM;
    const { x, y } = proj.keLayar(u, tiang.v, 0, tiangBerikut);
    if (x < 0 || tiang.x > W + 20) return;
    const info = lukisBenda(ctx, tiang) ? infoGambar(tiang.id) : null;
    const tinggi = info ? info.pivot[1] * tiang.skala : 60 * proj.zoom;
    if (!lapang(u, tiang.v)) gambarUmbul(ctx, tiang.x, tiang.y - tinggi, x, y - tinggi, tiang.nomor);
  }

  /** A near row is given the points that its trees must not hide. */
  function kumpulBaris(r: number, vBaris: number, jenis: readonly string[], titikBaris: readonly TitikLayar[] | null) {
    if (vBaris < rentang.vMin - 4 || vBaris > rentang.vMax + 14) return;
    const skala = titikBaris ? dekat.skala : (jauh.skala[vBaris] ?? jauh.skala.lainnya);
    const berkabut = titikBaris || !ambilKualitas25().kabut ? 0 : tingkatKabut(vBaris);
    for (let n = slotAwal(jarakTanamM) - 1; n <= slotAkhir(jarakTanamM); n++) {
      const u = jarakTanamM * (n + (r % 2) / 2) + 1.6 * (acak(n, 31 * r + 1) - 0.5);
      const v = vBaris + 1.2 * (acak(n, 31 * r + 2) - 0.5);
      if (diPom(u, v - 2)) continue;
      const pohon = taruh(pilih(jenis, n, 31 * r + 3), u, v, lukisPohon);
      pohon.cermin = acak(n, 31 * r + 4) < 0.5;
      pohon.skala *= skala;
      pohon.nomor = berkabut;
      if (titikBaris && tampak(pohon) && menutupi(pohon, titikBaris)) pohon.alfa = ALFA_MENUTUPI;
    }
  }

  function kumpulTepi() {
    for (let k = slotAwal(tiangBunting.jarakM); k <= slotAkhir(tiangBunting.jarakM); k++) {
      const u = k * tiangBunting.jarakM;
      if (!lapang(u, tiangBunting.v)) taruh('sawit.tiang-bunting', u, tiangBunting.v, lukisTiang).nomor = k;
    }
    for (let k = slotAwal(patokKm.tiapM); k <= slotAkhir(patokKm.tiapM); k++) {
      const u = k * patokKm.tiapM + 3;
      if (!lapang(u, patokKm.v)) taruh('sawit.patok-km', u, patokKm.v);
    }
    for (let k = slotAwal(pondok.tiapM); k <= slotAkhir(pondok.tiapM); k++) {
      const u = k * pondok.tiapM + 20 * acak(k, 52);
      const v = campur(pondok.v[0], pondok.v[1], acak(k, 53));
      if (acak(k, 51) >= 0.35 && !diPom(u, v)) taruh('sawit.pondok', u, v).cermin = acak(k, 54) < 0.5;
    }
    for (let k = slotAwal(2.5); k <= slotAkhir(2.5); k++) {
      for (let sisi = 0; sisi < 2; sisi++) {
        if (acak(k, 61 + sisi) > 0.5) continue;
        const u = 2.5 * (k + acak(k, 63 + sisi));
        const v = campur(hias.v[sisi][0], hias.v[sisi][1], acak(k, 65 + sisi));
        if (!lapang(u, v)) taruh(pilih(hias.bingkai, k, 67 + sisi), u, v).cermin = acak(k, 69 + sisi) < 0.5;
      }
    }
  }

  return (ke: Taruh, dalam: RentangJalan, benih: number, uFinis: number, titikBaris: readonly TitikLayar[]) => {
    taruh = ke;
    rentang = dalam;
    seed = benih;
    finis = uFinis;
    for (let r = 0; r < jauh.baris.length; r++) kumpulBaris(r, jauh.baris[r], jauh.pilih, null);
    for (let r = 0; r < dekat.baris.length; r++) kumpulBaris(r, dekat.baris[r], dekat.pilih, titikBaris);
    kumpulTepi();
  };
}
