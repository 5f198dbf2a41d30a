// The supporters who sit in a boat: their tags, and what their levels give them.
import {
  AdditiveBlending,
  type CanvasTexture,
  ConeGeometry,
  CylinderGeometry,
  Sprite,
  SpriteMaterial,
  Vector3,
} from 'three';
import { mergeGeometries } from 'three/addons/utils/BufferGeometryUtils.js';
import { bahanStandar, buatTeksturKanvas } from '../../../../runtime/tiga-d/kit';
import { singkatkanNama } from '../../../../shared/bersih/nama';
import { gelarLevel } from '../../../../shared/hud';
import { pasangMesh, sekali } from '../../../bersama/dunia/alat';
import { buatTeksturKilau } from '../../../bersama/titik';
import type { Pendayung, PerahuPacu } from './index';

const { PI, sin, cos } = Math;
/**
 * The first six in rank get a tag with their name; the others show a level only.
 */
const BERNAMA = 6;
/** Metres from the camera within which a tag grows no further: it would bury the crew. */
const JARAK_LABEL = 36;
/**
 * Seconds that a supporter stands after `sorak`; the line below gives the seconds that a sparkle
 * grows and fades.
 */
const LAMA_SORAK = 1.6;
const LAMA_KILAU = 0.9;
const HURUF_NAMA = '800 38px "Plus Jakarta Sans", system-ui, sans-serif';

/**
 * Scratch vector for the tags' distance test. Its value does not outlast one callback.
 */
const titik = new Vector3();

const logam = (warna: string, roughness: number, metalness: number, emissive = '#000', emissiveIntensity = 0) =>
  bahanStandar(warna, { roughness, metalness, emissive, emissiveIntensity });

function geometriMahkota() {
  // Five spikes, 72° apart on the ring's radius. Each reaches from 0.04 to 0.18 in height and the
  // ring ends at 0.05, so they sink in slightly and leave no gap.
  const duri = Array.from({ length: 5 }, (_, i) =>
    new ConeGeometry(0.045, 0.14, 5).translate(0.17 * cos(0.4 * PI * i), 0.11, 0.17 * sin(0.4 * PI * i)),
  );
  return mergeGeometries([new CylinderGeometry(0.17, 0.19, 0.1, 12, 1, true), ...duri]);
}

/**
 * The measuring context carries the font of the named tags, because a tag's width must be known
 * before its own canvas is made.
 */
const hiasan = sekali(() => ({
  /** From level 2, one for every two levels. */
  ikat: [
    logam('#C8783A', 0.35, 0.6),
    logam('#DFE8F0', 0.25, 0.8),
    logam('#FFC83A', 0.25, 0.8, '#7A4A00', 0.4),
    logam('#B98CFF', 0.2, 0.5, '#6A2CFF', 0.8),
    logam('#FF4F7B', 0.2, 0.5, '#FF1F4F', 0.9),
  ],
  bilah: logam('#FFD34D', 0.25, 0.75, '#B07800', 0.35),
  mahkota: geometriMahkota(),
  mahkotaM: logam('#FFC83A', 0.25, 0.85, '#7A4A00', 0.5),
  kilau: buatTeksturKilau(),
  pengukur: Object.assign(document.createElement('canvas').getContext('2d')!, { font: HURUF_NAMA }),
}));

/** From the stern, which the camera is nearest to, and spread over the boat so that the tags do not touch. */
function urutanKursiAwak(n: number): number[] {
  const urutan: number[] = [];
  // Takes every fourth seat from the stern, then fills the gaps. Eight seats give 7, 3, 5, 1, 6,
  // 2, 4, 0. With 26, the six named tags fall on seats 25, 21, 17, 13, 9 and 5.
  for (const geser of [0, 2, 1, 3]) for (let i = n - 1 - geser; i >= 0; i -= 4) urutan.push(i);
  return urutan;
}

function buatTeksturLabelAwak(nama: string, lv: number, besar: boolean, warnaTim: string): CanvasTexture {
  const teks = singkatkanNama(nama.replace(/^@/, ''), 15);
  // The name starts at x = 92, so 110 leaves 18 pixels to its right: a name 150 wide gives a
  // canvas of 260. A plain tag is an 88-pixel square for the disc alone.
  const tekstur = buatTeksturKanvas(
    besar ? Math.ceil(110 + hiasan().pengukur.measureText(teks).width) : 88,
    88,
    (ctx, lebar) => {
      function isi(fillStyle: string, strokeStyle: string, lineWidth: number) {
        Object.assign(ctx, { fillStyle, strokeStyle, lineWidth });
        ctx.fill();
        ctx.stroke();
        // Starts a fresh path, or the disc's fill would paint the pill again in the level's
        // colour.
        ctx.beginPath();
      }
      ctx.textBaseline = 'middle';
      if (besar) {
        ctx.roundRect(4, 10, lebar - 8, 68, 34);
        isi('rgba(12,16,22,.78)', warnaTim, 5);
        // Drawn before the alignment changes to centre, as the name is placed by its left edge.
        Object.assign(ctx, { fillStyle: '#fff', font: HURUF_NAMA }).fillText(teks, 92, 46);
      }
      ctx.arc(44, 44, 38, 0, 2 * PI);
      isi(gelarLevel(lv).warna, 'rgba(12,16,22,.9)', 4);
      Object.assign(ctx, {
        fillStyle: '#16120c',
        textAlign: 'center',
        font: `900 ${lv > 9 ? 32 : 40}px "Lilita One", sans-serif`,
      });
      ctx.fillText(String(lv), 44, 46);
    },
  );
  tekstur.anisotropy = 4;
  return tekstur;
}

/** The plain tags show only a level, so ten pictures serve every seat. */
const lencana = sekali(() => Array.from({ length: 10 }, (_, i) => buatTeksturLabelAwak('', i + 1, false, '')));

/**
 * Makes the seat's sprites and crown once, hidden; later calls only show, recolour or rescale
 * them. They hang on the rower and so move with the boat.
 */
function buatKursi(p: Pendayung) {
  const { kilau: map, mahkota, mahkotaM } = hiasan();
  function sprite(bahan: SpriteMaterial, y: number) {
    // Even the name tag starts with a texture, so its material is built for a map from the start
    // and `dudukkan` can swap the picture without a rebuild.
    bahan.setValues({ map, depthWrite: false, fog: false, toneMapped: false });
    const satu = Object.assign(new Sprite(bahan), { visible: false });
    satu.position.y = y;
    p.g.add(satu);
    return satu;
  }
  const label = sprite(new SpriteMaterial({ depthTest: false }), 0);
  // Anchored at the bottom edge, so a change of size moves the top and not the foot above the
  // head.
  label.center.set(0.5, 0);
  const ukuran = new Vector3(1, 1, 1);
  // Within 36 m the scale falls with distance, which cancels perspective: at 18 m the tag is half
  // size and looks as large as at 36 m. Farther off it keeps full size and shrinks naturally.
  label.onBeforeRender = (_renderer, _scene, camera) => {
    const jarak = titik.setFromMatrixPosition(label.matrixWorld).distanceTo(camera.position);
    label.scale.copy(ukuran).multiplyScalar(Math.min(1, jarak / JARAK_LABEL));
    // The scene's matrices are already computed when this runs, so the new scale would otherwise
    // show one frame late.
    label.updateMatrixWorld();
  };
  const cahaya = sprite(new SpriteMaterial({ blending: AdditiveBlending, opacity: 0.55 }), 0.55);
  cahaya.scale.setScalar(1.5);
  // An empty `kunci` marks a free seat. `sorak` counts down the seconds left, while `kilauT`
  // counts up from the sparkle's start.
  return {
    ...{ p, label, ukuran, cahaya, kunci: '', nama: '', sorak: 0, kilauT: 0 },
    kilau: sprite(new SpriteMaterial({ blending: AdditiveBlending }), 0.7),
    mahkota: Object.assign(pasangMesh(p.kepala, mahkota, mahkotaM, [0, 0.24, 0]), { visible: false }),
  };
}

type Kursi = ReturnType<typeof buatKursi>;

export function buatAwakPacu(perahu: PerahuPacu, { warnaTim = '#ff7a1a', warnaGlow = 0xff7a1a } = {}) {
  const n = perahu.pendayung.length;
  // The boat's rowers share one shirt material, so the glow needs its own copy or it would light
  // them all.
  const bajuNyala = perahu.bajuM.clone();
  bajuNyala.setValues({ emissive: warnaGlow, emissiveIntensity: 0.45 });
  // The list is in order of rank: an index here is a supporter's place, not the rower's number.
  const daftar = urutanKursiAwak(n).map((i) => buatKursi(perahu.pendayung[i]));
  // The crowns are made after the boat handed over its figures, so they have to be added to that
  // group separately.
  for (const { mahkota } of daftar) perahu.ikutkan(mahkota);
  /** The named tags by name and level. They move with their owners, who change seats at most gifts. */
  const labelNama = new Map<string, CanvasTexture>();
  const cari = (nama: string) => daftar.find((kursi) => kursi.kunci && kursi.nama === nama);

  // Sets each reward both ways, so a seat loses what its last owner had when a lower level sits
  // down. Levels 2 and 3 take band 0, levels 4 and 5 band 1, and from 10 on it stays at band 4.
  function hias({ p, cahaya, mahkota }: Kursi, lv: number) {
    p.ikat.material = lv < 2 ? perahu.ikatM : hiasan().ikat[Math.min(4, Math.floor(lv / 2) - 1)];
    p.bilah.material = lv >= 5 ? hiasan().bilah : perahu.bilahM;
    for (const mesh of p.baju) mesh.material = lv >= 7 ? bajuNyala : perahu.bajuM;
    p.g.scale.setScalar(lv >= 9 ? 1.12 : 1);
    cahaya.visible = lv >= 8;
    cahaya.material.color.set(gelarLevel(lv).warna);
    mahkota.visible = lv >= 10;
  }

  function dudukkan(kursi: Kursi, orang: { nama: string; lv: number } | undefined, besar: boolean) {
    const kunci = orang ? `${orang.nama}|${orang.lv}` : '';
    // Nothing is redone for a seat whose owner and level are unchanged. `besar` is not in the key
    // because it follows from the seat's rank, which is fixed.
    if (kunci === kursi.kunci) return;
    const { label } = kursi;
    Object.assign(kursi, { kunci, nama: orang?.nama ?? '' });
    // A free seat is dressed as level 1, which restores the boat's own materials.
    hias(kursi, orang?.lv ?? 1);
    label.visible = Boolean(orang);
    if (!orang) return;
    if (besar && !labelNama.has(kunci))
      labelNama.set(kunci, buatTeksturLabelAwak(orang.nama, orang.lv, true, warnaTim));
    // A plain tag needs a whole level from 1 to 10, as the level picks the picture.
    const tekstur = besar ? labelNama.get(kunci)! : lencana()[orang.lv - 1];
    const tinggi = besar ? 0.96 : 0.48;
    label.material.map = tekstur;
    // Keeps the picture's proportions: a canvas 260 wide at height 0.96 becomes about 2.84 wide.
    kursi.ukuran.set((tinggi * tekstur.image.width) / 88, tinggi, 1);
    label.position.y = besar ? 1.05 : 0.98;
    label.renderOrder = besar ? 1001 : 1000;
  }

  return {
    n,
    /** The best supporter first. */
    susun(pendukung: readonly { nama: string; lv: number }[]) {
      // Walks the seats and not the list, so seats beyond its end are emptied and supporters
      // beyond the last seat are ignored.
      for (const [x, kursi] of daftar.entries()) dudukkan(kursi, pendukung[x], x < BERNAMA);
      // Runs after everyone is seated, so a name that only moved between named seats keeps its
      // texture. Those that left the first six are freed.
      for (const [kunci, tekstur] of labelNama) {
        if (daftar.some((kursi, x) => x < BERNAMA && kursi.kunci === kunci)) continue;
        tekstur.dispose();
        labelNama.delete(kunci);
      }
    },
    sorak(nama: string) {
      const kursi = cari(nama);
      if (kursi) kursi.sorak = LAMA_SORAK;
    },
    // Returns false when nobody by that name is seated. A second call during a sparkle starts it
    // again.
    kilau(nama: string, lv: number): boolean {
      const kursi = cari(nama);
      if (!kursi) return false;
      kursi.kilauT = 0;
      kursi.kilau.visible = true;
      kursi.kilau.material.color.set(gelarLevel(lv).warna);
      return true;
    },
    /** After the boat's own pose: those who cheer stand up. */
    timpaPose(t: number) {
      for (const { p, sorak } of daftar) {
        // The boat's pose does not touch these heights or the legs' turn, so they are written for
        // those who sit as well; otherwise nobody would sit down again.
        p.pinggul.position.y = p.kaki.position.y = sorak > 0 ? 0.32 : 0;
        p.kaki.rotation.x = sorak > 0 ? -1.4 : 0;
        if (sorak <= 0) continue;
        p.pinggul.rotation.set(0.1, 0, 0.12 * sin(9 * t));
        for (let i = 0; i < 2; i++) p.lengan[i].rotation.set(PI - 0.3 + 0.25 * sin(10 * t + i), 0, i ? -0.25 : 0.25);
        p.pegangan.rotation.set(PI - 0.2, 0, -0.3 * p.sisi);
        // Lifts the paddle for the cheer. `posePendayung` sets the height again at its next call,
        // so this needs no undoing.
        p.pegangan.position.y = 0.95;
      }
    },
    update(dt: number) {
      for (const kursi of daftar) {
        kursi.sorak = Math.max(0, kursi.sorak - dt);
        if (!kursi.kilau.visible) continue;
        kursi.kilauT += dt;
        // Runs from 0 to 1 over the sparkle's life: after 0.45 s it is 0.5, which gives a scale of
        // 2.1 and half the opacity.
        const x = kursi.kilauT / LAMA_KILAU;
        kursi.kilau.scale.setScalar(0.5 + 3.2 * x);
        kursi.kilau.material.opacity = 1 - x;
        kursi.kilau.visible = x < 1;
      }
    },
  };
}
