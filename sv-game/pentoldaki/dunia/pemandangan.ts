// The middle band: houses, trees and stalls between the hills and the road.
import { modulo } from '../../runtime/kanvas/easing';
import { type IdTemaPentoldaki, KEMIRINGAN_PENTOLDAKI } from '../../shared/pentoldaki';
import { adaSpritePentoldaki, ambilSpritePentoldaki } from '../seni';
import { type Kelip, type Lukisan, mulaiSentimeter, nyalakanLampu, taruh } from './lukisan';
import { gambarPemandanganVektor } from './pemandangan-vektor';

type PerTema = Readonly<Record<IdTemaPentoldaki, readonly string[]>>;

/** The frames of each theme's pieces. */
const bingkaiTema = (daftar: PerTema): PerTema => {
  const id = (tema: IdTemaPentoldaki) => daftar[tema].map((nama) => `tema-${tema}.${nama}`);
  return { kampung: id('kampung'), kebunteh: id('kebunteh'), pantai: id('pantai'), pasarmalam: id('pasarmalam') };
};

// biome-ignore format: a row a theme
const PEMANDANGAN_TEMA_PENTOLDAKI = bingkaiTema({
  kampung: ['rumah-1', 'pohon-mangga', 'rumah-2', 'jemuran', 'warung-kecil', 'pohon-pisang', 'rumah-3'],
  kebunteh: ['pondok-teh', 'pohon-peneduh-1', 'perdu-teh', 'keranjang-teh', 'gubuk-istirahat', 'pohon-peneduh-2', 'perdu-teh'],
  pantai: ['pondok-pantai', 'kelapa-1', 'perahu-cadik', 'payung-pantai', 'kelapa-2', 'jala'],
  pasarmalam: ['lapak-1', 'tenda-belang-kecil', 'lapak-2', 'gerobak-jajan', 'lapak-3', 'untai-bohlam'],
});

const PEMANDANGAN_SAMPING_PENTOLDAKI = bingkaiTema({
  kampung: ['pohon-pisang', 'pohon-mangga'],
  kebunteh: ['perdu-teh', 'keranjang-teh'],
  pantai: ['kelapa-2', 'payung-pantai'],
  pasarmalam: ['gerobak-jajan', 'tenda-belang-kecil'],
});

/** The bulbs hang over every other slot; where the list names them, a stall stands. */
const UNTAI = { id: 'tema-pasarmalam.untai-bohlam', ganti: 'tema-pasarmalam.lapak-2', besar: 0.9, x: 3.5, y: 2.6 };
/** The band's scale and speed against the road, its metres between two slots, and the slots after which it repeats. */
const PITA = { skala: 0.55, laju: 0.5, jarak: 7, ulang: 97 };
const KELIP_LAPAK: Kelip = { pekat: 0.45, ayun: 0.25, laju: 2, jari: 1 };
const KELIP_UNTAI: Kelip = { ...KELIP_LAPAK, jari: 0.6 };

/** Paints one slot: its number, its foot on the screen, and the band's pixels a metre. */
type PelukisSlot = (lukisan: Lukisan, nomor: number, x: number, y: number, meter: number) => void;

/** `naik` and `lebih` are how far the band lies above the road and reaches past the right edge, in the road's metres. */
function tiapSlot(lukisan: Lukisan, naik: number, lebih: number, lukis: PelukisSlot) {
  const { kam } = lukisan;
  const meter = PITA.skala * kam.K;
  const tengah = kam.x * PITA.laju;
  const jangkauan = (kam.CX + 4 * kam.K) / meter;
  for (let slot = Math.ceil((tengah - jangkauan) / PITA.jarak); ; slot++) {
    const geser = (slot * PITA.jarak - tengah) * meter;
    if (kam.CX + geser > kam.W + lebih * kam.K) return;
    const y = kam.CY - (geser * KEMIRINGAN_PENTOLDAKI) / 2 - naik * kam.K;
    lukis(lukisan, modulo(slot, PITA.ulang), kam.CX + geser, y, meter);
  }
}

function spriteUtama({ tema }: Lukisan, nomor: number) {
  const daftar = PEMANDANGAN_TEMA_PENTOLDAKI[tema];
  const id = daftar[nomor % daftar.length];
  return ambilSpritePentoldaki(id === UNTAI.id ? UNTAI.ganti : id);
}

const spriteUntai = ({ malam }: Lukisan, nomor: number) =>
  malam && nomor % 2 === 0 ? ambilSpritePentoldaki(UNTAI.id) : null;

const lukisSprite: PelukisSlot = (lukisan, nomor, x, y, meter) => {
  const { ctx, kam, tema } = lukisan;
  if (nomor % 3 !== 1) {
    const samping = ambilSpritePentoldaki(PEMANDANGAN_SAMPING_PENTOLDAKI[tema][nomor % 2]);
    taruh(ctx, samping, x + 0.8 * kam.K + 3.3 * meter, y - 0.45 * meter, 0.82 * meter);
  }
  taruh(ctx, spriteUtama(lukisan, nomor), x + 0.8 * kam.K, y, meter);
  taruh(ctx, spriteUntai(lukisan, nomor), x + 0.8 * kam.K + UNTAI.x * meter, y - UNTAI.y * meter, UNTAI.besar * meter);
};

const lukisLampu: PelukisSlot = (lukisan, nomor, x, y, meter) => {
  const kaki = x + 0.8 * lukisan.kam.K;
  const lapak = spriteUtama(lukisan, nomor);
  const untai = spriteUntai(lukisan, nomor);
  if (lapak) nyalakanLampu(lukisan, lapak, kaki, y, meter, KELIP_LAPAK, nomor);
  if (untai)
    nyalakanLampu(lukisan, untai, kaki + UNTAI.x * meter, y - UNTAI.y * meter, UNTAI.besar * meter, KELIP_UNTAI, nomor);
};

const lukisVektor: PelukisSlot = (lukisan, nomor, x, y) => {
  mulaiSentimeter(lukisan.ctx, x, y, lukisan.kam.K);
  gambarPemandanganVektor(lukisan, nomor);
  lukisan.ctx.restore();
};

export function gambarPemandangan(lukisan: Lukisan) {
  if (!adaSpritePentoldaki(PEMANDANGAN_TEMA_PENTOLDAKI[lukisan.tema][0]))
    return tiapSlot(lukisan, 1.15, 2, lukisVektor);
  tiapSlot(lukisan, 1.05, 3, lukisSprite);
  if (lukisan.malam && lukisan.preset.kabut) tiapSlot(lukisan, 1.05, 3, lukisLampu);
}
