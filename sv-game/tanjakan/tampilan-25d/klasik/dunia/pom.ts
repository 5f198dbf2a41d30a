// The finish: fuel station, pump and hose, and the decorations of the five finish styles.
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { ambilMilik } from '../../../../shared/bersih/saring';
import { URUT_PERINGKAT_PODIUM, WARNA_TIM } from '../../../../shared/tanjakan/tabel-25d';
import {
  ADEGAN_25,
  ada,
  gambarSprite,
  hurufJudul,
  infoGambar,
  isiBergaris,
  type OpsiTeksPanel,
  RENDER_25,
  type TitikLayar,
  titikSprite,
  VEKTOR_Z,
} from '../../../kanvas';
import { DUNIA } from '../../../kanvas/seni/dunia';
import type { KeadaanRonde } from '../../../tipe';
import { skalaSprite } from '../skala';
import { type Benda, gambarUmbul, keluarga, lukisBenda, type Taruh } from './benda';
import { tulisPapan } from './portal';

const { pom, pompa, tema } = DUNIA.pom;
const idPom = keluarga('pom');

/** The roadside kiosk's name, and the company's on the polished road. */
const MEREK = { klasik: 'POM TETES JAYA', poles: 'SPBU TETES JAYA' };
const PAPAN_NAMA: OpsiTeksPanel = { warna: '#C8261D', isi: 0.92 };
const TIANG_NAMA: OpsiTeksPanel = { warna: '#C8261D', isi: 0.95 };
const LAYAR_POMPA: OpsiTeksPanel = { warna: '#7DFF8A', latar: '#10241A', isi: 0.95, langsung: true };
const BESAR_POMPA = 3;
const NEON = [
  { warna: '#CE60DB', tebal: 14, alfa: 0.25 },
  { warna: '#55C7D3', tebal: 7, alfa: 0.5 },
  { warna: '#FFFFFF', tebal: 2, alfa: 0.9 },
];
/** From left to right; heights in metres. */
const UNDAK = [
  { tinggi: 1, warna: '#C9CED6' },
  { tinggi: 1.4, warna: '#FFD23F' },
  { tinggi: 0.8, warna: '#D99A5B' },
];

const a = { x: 0, y: 0 };
const b = { x: 0, y: 0 };

function lukisNeon(ctx: Ctx, { id, x, y, skala }: Benda) {
  const atap = y - 150 * skala;
  if (!titikSprite(id, 'sudutKiri', x, atap, skala, false, a)) return;
  if (!titikSprite(id, 'sudutKanan', x, atap, skala, false, b)) return;
  const denyut = 0.65 + 0.35 * Math.sin(5 * RENDER_25.waktu);
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  ctx.lineCap = 'round';
  ctx.beginPath();
  ctx.moveTo(a.x, a.y);
  ctx.lineTo(b.x, b.y);
  for (const { warna, tebal, alfa } of NEON) {
    ctx.globalAlpha = alfa * denyut;
    isiBergaris(ctx, '', 1.5 * tebal * skala, warna);
  }
  ctx.restore();
}

function lukisPom(ctx: Ctx, benda: Benda) {
  if (!lukisBenda(ctx, benda)) return;
  const merek = ADEGAN_25.polesDunia ? MEREK.poles : MEREK.klasik;
  tulisPapan(ctx, benda, 'papanNama', merek, PAPAN_NAMA);
  tulisPapan(ctx, benda, 'tiangNama', merek, TIANG_NAMA);
  if (ADEGAN_25.gaya === 'neon') lukisNeon(ctx, benda);
}

function lukisPompa(ctx: Ctx, benda: Benda) {
  if (lukisBenda(ctx, benda)) tulisPapan(ctx, benda, 'layar', benda.nomor.toFixed(1), LAYAR_POMPA);
}

/** Across the road, between the tops of the two flags. */
function lukisUmbulFinis(ctx: Ctx, { id, u, skala }: Benda) {
  const { proj } = RENDER_25;
  const info = ada(id) ? infoGambar(id) : null;
  const tinggi = info ? 0.96 * info.pivot[1] * skala : 120 * proj.zoom;
  proj.keLayar(u, tema.merdeka[0][2], 0, a);
  proj.keLayar(u, tema.merdeka[1][2], 0, b);
  gambarUmbul(ctx, a.x, a.y - tinggi, b.x, b.y - tinggi, 3);
}

function lukisPodium(ctx: Ctx, { id, u, v, skala }: Benda) {
  const { proj } = RENDER_25;
  ctx.save();
  ctx.font = hurufJudul(13 * proj.zoom);
  ctx.textAlign = 'center';
  ctx.textBaseline = 'alphabetic';
  ctx.lineJoin = 'round';
  for (let i = 0; i < UNDAK.length; i++) {
    const tengah = u + 1.1 * (i - 1);
    const tinggi = UNDAK[i].tinggi * VEKTOR_Z.y * proj.zoom;
    proj.keLayar(tengah - 0.5, v, 0, a);
    proj.keLayar(tengah + 0.5, v, 0, b);
    ctx.beginPath();
    ctx.moveTo(a.x, a.y);
    ctx.lineTo(b.x, b.y);
    ctx.lineTo(b.x, b.y - tinggi);
    ctx.lineTo(a.x, a.y - tinggi);
    ctx.closePath();
    isiBergaris(ctx, UNDAK[i].warna, 2);
    ctx.fillStyle = WARNA_TIM.garis;
    ctx.fillText(String(URUT_PERINGKAT_PODIUM[i]), (a.x + b.x) / 2, (a.y + b.y - tinggi) / 2 + 5 * proj.zoom);
  }
  ctx.restore();
  proj.keLayar(u, v, 1.6, a);
  gambarSprite(ctx, id, a.x, a.y, 0.35 * skala);
}

/** `berhenti` is where the host stops. */
export function kumpulPom(taruh: Taruh, S: KeadaanRonde, berhenti: number, finis: number): void {
  const { gaya } = ADEGAN_25;
  taruh(idPom(pom.bingkai), berhenti + pom.u, pom.v, lukisPom);
  const mesin = taruh(idPom(pompa.bingkai), berhenti + pompa.u, pompa.v, lukisPompa);
  mesin.skala *= BESAR_POMPA;
  mesin.nomor = Math.min(99.9, (60 * S.finishT) / Math.max(1, S.aturan.tahanFinish));
  for (const letak of ambilMilik(tema, gaya) ?? tema.neon) {
    taruh(idPom(letak[0]), finis + letak[1], letak[2]).cermin = letak[3]?.cermin ?? false;
  }
  if (gaya === 'merdeka') taruh('pom.umbul-umbul', finis, 0, lukisUmbulFinis);
  if (gaya === 'podium') taruh('ui.piala', finis + 1.5, -5.6, lukisPodium);
}

/** The hose from the pump to the car's tank. */
export function gambarSelang(ctx: Ctx, berhenti: number, tangki: TitikLayar): void {
  const { proj } = RENDER_25;
  const { zoom } = proj;
  const id = idPom(pompa.bingkai);
  proj.keLayar(berhenti + pompa.u, pompa.v, 0, a);
  if (!titikSprite(id, 'nosel', a.x, a.y, skalaSprite(id) * zoom * BESAR_POMPA, false, a)) a.y -= 40 * zoom;
  ctx.save();
  ctx.lineCap = 'round';
  ctx.beginPath();
  ctx.moveTo(a.x, a.y);
  ctx.quadraticCurveTo((a.x + tangki.x) / 2, Math.max(a.y, tangki.y) + 40 * zoom, tangki.x, tangki.y);
  isiBergaris(ctx, '', 7 * zoom);
  isiBergaris(ctx, '', 4.5 * zoom, '#2B2B30');
  ctx.restore();
  gambarSprite(ctx, 'pom.nosel', tangki.x, tangki.y, 2.2 * skalaSprite('pom.nosel') * zoom);
}
