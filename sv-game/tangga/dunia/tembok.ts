/*
 * Draws a wall in its present state, either from a sprite or, while there is no sprite, through
 * the vector gate. The damage stage decides how many cracks lie over the sprite and whether the HP
 * plate is still shown, while the share of HP left picks the sprite and the colour of the bar.
 * Shadow, wall, cracks and plate take the same shake, so they move as one.
 */
import { jepitSatu } from '../../runtime/kanvas/easing';
import { hafalkan } from '../../runtime/kanvas/hafalan';
import { spriteDunia } from '../aset/pemuat';
import type { NomorTembok, TembokTangga } from '../inti/tipe';
import { bayanganBulat } from '../seni/cap';
import { type Ctx, isiJalur, jalurKotakBulatTangga } from '../seni/kanvas';
import { teksGaris } from '../seni/teks';
import { sisaTembok, TAHAP_JEBOL, tahapRusakTembok } from './pantau';
import { taruh } from './taruh';
import { gambarTembokCadangan, SKALA_TEMBOK_CADANGAN } from './tembok-cadangan';

const rupaTembok = (nomor: NomorTembok) => ({
  judul: `TEMBOK ${nomor}`,
  utuh: `dunia.tembok.tembok${nomor}-utuh`,
  retak: `dunia.tembok.tembok${nomor}-retak`,
  jebol: `dunia.tembok.tembok${nomor}-jebol`,
});

const TEMBOK = {
  1: { ...rupaTembok(1), pelat: 'rgba(66,23,14,.82)', tepi: '#D4B599', tulisan: '#FFE9C2' },
  2: { ...rupaTembok(2), pelat: 'rgba(34,18,47,.86)', tepi: '#8C6FB0', tulisan: '#E3D6FF' },
};

/** The cracks in the order of their coming, from the wall's foot. */
const LETAK_RETAK = [
  { x: -46, y: -72, id: 'dunia.dekal.retak-a', cermin: false },
  { x: 44, y: -58, id: 'dunia.dekal.retak-b', cermin: true },
  { x: -8, y: -112, id: 'dunia.dekal.retak-a', cermin: true },
  { x: 30, y: -26, id: 'dunia.dekal.retak-b', cermin: false },
];

const LEBAR_BILAH = 124;
const teksHp = hafalkan((hp: number) => `${hp} HP`, 200);

function warnaBilah(sisa: number): string {
  if (sisa > 0.5) return '#5BD15B';
  return sisa > 0.25 ? '#FFB02E' : '#FF4A3D';
}

function gambarPapanHpTembok(ctx: Ctx, nomor: NomorTembok, tembok: TembokTangga, x: number, y: number) {
  const { judul, pelat, tepi, tulisan } = TEMBOK[nomor];
  const sisa = jepitSatu(sisaTembok(tembok));
  jalurKotakBulatTangga(ctx, x - 68, y - 16, 136, 50, 10);
  isiJalur(ctx, pelat, 3, tepi);
  teksGaris(ctx, judul, x, y - 2, 16, tulisan);
  jalurKotakBulatTangga(ctx, x - LEBAR_BILAH / 2, y + 9, LEBAR_BILAH, 18, 7);
  isiJalur(ctx, '#1A0E0A');
  if (sisa > 0.02) {
    // The fill is never narrower than 14, twice its corner radius: at 5% the share alone would
    // give 6.2. At 2% or less nothing is filled.
    jalurKotakBulatTangga(ctx, x - LEBAR_BILAH / 2, y + 9, Math.max(14, LEBAR_BILAH * sisa), 18, 7);
    isiJalur(ctx, warnaBilah(sisa));
  }
  // Rounding up keeps a wall with 0.3 HP from reading 0, and the small subtraction keeps a float
  // such as 40.0000001 from reading 41.
  teksGaris(ctx, teksHp(Math.ceil(tembok.hpVis - 1e-6)), x, y + 18, 13, '#FFFFFF');
}

function idTembok(nomor: NomorTembok, tembok: TembokTangga): string {
  if (tembok.jebol) return TEMBOK[nomor].jebol;
  return sisaTembok(tembok) <= 0.5 ? TEMBOK[nomor].retak : TEMBOK[nomor].utuh;
}

/** A wall standing on (x, y), with its cracks and its HP plate for as long as it holds. */
export function gambarTembok(ctx: Ctx, nomor: NomorTembok, tembok: TembokTangga, t: number, x: number, y: number) {
  const getar = tembok.getar > 0 ? 6 * tembok.getar * Math.sin(90 * t) : 0;
  const tahap = tahapRusakTembok(tembok);
  const sprite = spriteDunia(idTembok(nomor, tembok));
  if (!sprite) {
    // The gate's shapes run from -46 to 66, so their middle lies 10 right of the origin; at the
    // scale of 0.74 that is 7.4, which the shift of 8 roughly takes back. The shake is scaled
    // along with the gate.
    gambarTembokCadangan(ctx, nomor, tahap, x - 8 + SKALA_TEMBOK_CADANGAN * getar, y);
    if (tahap !== TAHAP_JEBOL) gambarPapanHpTembok(ctx, nomor, tembok, x + SKALA_TEMBOK_CADANGAN * getar, y - 200);
    return;
  }
  const kaki = x + getar;
  ctx.drawImage(bayanganBulat(), kaki - 105, y - 16, 210, 36);
  taruh(ctx, sprite, kaki, y + 4, 0.47);
  if (tahap === TAHAP_JEBOL) return;
  // The stage is the number of cracks here, so it may not pass the length of LETAK_RETAK; the
  // fallen stage has already returned.
  for (let i = 0; i < tahap; i++) {
    const retak = LETAK_RETAK[i];
    taruh(ctx, retak.id, kaki + retak.x, y + retak.y, 0.2, retak.cermin);
  }
  gambarPapanHpTembok(ctx, nomor, tembok, kaki, y - 190);
}
