/*
 * Draws the cats and their king, either as one whole-pose frame or as a walking body with four
 * swinging legs. The pose is tried first, and the walk takes over when there is no pose or its
 * frame has not come. Without the walking body's frame the vector cat is drawn instead, even if a
 * pose could be shown. The king shares this path with his own joints, pose frames and scales, and
 * gets a glint on his crown.
 */
import { type Ctx, DERAJAT } from '../../../runtime/kanvas/jalur';
import { titikJangkar } from '../../../runtime/kanvas/sprite/letak';
import type { Titik } from '../../../runtime/kanvas/sprite/tipe';
import {
  adaSpritePentoldaki,
  ambilSpritePentoldaki,
  gambarBagianPentoldaki,
  jarakTitikPentoldaki,
  type SumberSprite,
  selisihTitikPentoldaki,
  spriteTeduhPentoldaki,
} from '../../seni';
import { kilauEmpat } from '../hiasan';
import { PIKSEL_METER_TOKOH, SKALA_POSE_RAJA } from '../penempatan';
import type { Pelukis, PoseKucing, SifatKucing } from '../tipe';
import { gambarKucingVektor } from '../vektor/kucing';
import { nomorDesain, sendiX, sendiY } from './rangka';

/**
 * The king has no frame of his own for each pose: `manja` and `mangkok` both show him seated.
 */
type TabelPose = Readonly<Record<PoseKucing, string>>;

const POSE_KUCING: TabelPose = {
  dorong: 'berdiri-dorong',
  manja: 'guling-manja',
  terpental: 'terpental-empuk',
  rebahan: 'rebahan',
  mangkok: 'duduk-mangkok',
};
const POSE_RAJA: TabelPose = {
  dorong: 'berdiri-dorong',
  manja: 'duduk-menang',
  terpental: 'terpental-lucu',
  rebahan: 'rebahan-raja',
  mangkok: 'duduk-menang',
};

/** A design's frames and joints, looked up once. */
function rangkaKucing(awalan: string, pose: TabelPose) {
  const [badan, depan, belakang] = ['badan-jalan', 'kaki-depan', 'kaki-belakang'].map((nama) => awalan + nama);
  // `tungkai` is the mean of the front and hind legs, since one belly height has to serve both
  // pairs.
  return {
    badan,
    depan,
    belakang,
    pose: new Map(Object.entries(pose).map(([nama, bagian]) => [nama, awalan + bagian])),
    bahu: selisihTitikPentoldaki(badan, 'bahu'),
    pinggul: selisihTitikPentoldaki(badan, 'pinggul'),
    tungkai:
      (jarakTitikPentoldaki(depan, 'bahu', 'telapak') + jarakTitikPentoldaki(belakang, 'pinggul', 'telapak')) / 2,
  };
}

type RangkaKucing = ReturnType<typeof rangkaKucing>;

const RANGKA = ['kucing-a.k1-', 'kucing-a.k2-', 'kucing-b.k3-', 'kucing-b.k4-'].map((awalan) =>
  rangkaKucing(awalan, POSE_KUCING),
);
const RANGKA_RAJA = rangkaKucing('raja.raja-', POSE_RAJA);
const MIRING_JALAN = -5 * DERAJAT;

/** From the king's feet to the tip of his name pin. */
export const tinggiLabelKucing = (meter: number) => -0.9 * meter;

/** The glint on the crown of a frame whose pivot is at (x, y). A new king's is large and never rests. */
function kilauMahkota(ctx: Ctx, id: string, x: number, y: number, skala: number, tv: number, paksa: boolean) {
  const sprite = ambilSpritePentoldaki(id);
  // The glint shows in the first quarter of each cycle, where the sine runs from 0 up and back to
  // 0, so it ends without a jump. When forced it runs on through all four quarters.
  const fase = (0.7 * tv) % 1;
  if (!sprite?.titik.mahkotaAtas || (fase > 0.25 && !paksa)) return;
  const puncak = titikJangkar(sprite, 'mahkotaAtas');
  const r = 26 * skala * (paksa ? 1.6 : 0.6) * Math.abs(Math.sin(4 * Math.PI * fase));
  const dx = (puncak[0] - sprite.pivot[0]) * skala;
  const dy = (puncak[1] - sprite.pivot[1]) * skala;
  kilauEmpat(ctx, x + dx, y + dy, r, 0.22, 'rgba(255,246,200,.9)');
}

/**
 * With `meter` 100 a plain cat is drawn at 0.5, and the king at 0.3 when he pushes (0.5 × 0.6).
 */
const skalaKucing = (meter: number, { raja }: SifatKucing, pose: PoseKucing | 'jalan') =>
  (meter / PIKSEL_METER_TOKOH) * (raja ? SKALA_POSE_RAJA[pose] : 1);

/** False when he is in no pose, or its frame has not come. */
function gambarPose(ctx: Ctx, x: number, y: number, meter: number, rangka: RangkaKucing, sifat: SifatKucing): boolean {
  const { tv = 0, desain = 0 } = sifat;
  // Lying down beats the bowl, and both beat a pose that is asked for.
  const pose = sifat.rebahan ? 'rebahan' : sifat.mangkok ? 'mangkok' : sifat.pose;
  const id = pose && rangka.pose.get(pose);
  if (!pose || !id) return false;
  const skala = skalaKucing(meter, sifat, pose);
  // The design's number shifts the phase, so that happy cats of different designs don't hop in
  // step.
  const loncat = pose === 'mangkok' && sifat.senang ? 0.05 * meter * Math.abs(Math.sin(3 * tv + desain)) : 0;
  const oleng = pose === 'terpental' ? 0.3 * Math.sin(8 * tv) : 0;
  if (!gambarBagianPentoldaki(ctx, id, x, y - loncat, skala, oleng)) return false;
  // The glint is placed without regard to a turn, and `terpental` is the pose that rocks.
  if (sifat.raja && pose !== 'terpental') kilauMahkota(ctx, id, x, y - loncat, skala, tv, !!sifat.kilau);
  return true;
}

/**
 * The joint follows the body's tilt, but `sudut` is the leg's whole angle; the tilt is not added
 * to it.
 */
function gantungKaki(ctx: Ctx, kaki: SumberSprite, x: number, y: number, sendi: Titik, skala: number, sudut: number) {
  gambarBagianPentoldaki(
    ctx,
    kaki,
    x + sendiX(sendi, skala, MIRING_JALAN),
    y + sendiY(sendi, skala, MIRING_JALAN),
    skala,
    sudut,
  );
}

function gambarJalan(ctx: Ctx, x: number, y: number, meter: number, rangka: RangkaKucing, sifat: SifatKucing) {
  const { fase = 0, tv = 0 } = sifat;
  const skala = skalaKucing(meter, sifat, 'jalan');
  // The belly is highest as the legs pass each other. With `tungkai` 100, `skala` 0.5 and `meter`
  // 100 it is 50 above the feet at `fase` 0, and 48.5 at full stride.
  const perut = y - 0.97 * rangka.tungkai * skala - 0.015 * meter * Math.abs(Math.cos(fase));
  const ayun = 20 * DERAJAT * Math.sin(fase);
  // Legs swing in diagonal pairs: the far front goes with the near hind. The shaded far legs come
  // first and the body last, so that it covers the tops of the legs.
  gantungKaki(ctx, spriteTeduhPentoldaki(rangka.depan), x, perut, rangka.bahu, skala, -ayun);
  gantungKaki(ctx, spriteTeduhPentoldaki(rangka.belakang), x, perut, rangka.pinggul, skala, ayun);
  gantungKaki(ctx, rangka.depan, x, perut, rangka.bahu, skala, ayun);
  gantungKaki(ctx, rangka.belakang, x, perut, rangka.pinggul, skala, -ayun);
  gambarBagianPentoldaki(ctx, rangka.badan, x, perut, skala, MIRING_JALAN);
  if (sifat.raja) kilauMahkota(ctx, rangka.badan, x, perut, skala, tv, !!sifat.kilau);
}

export const gambarKucingSprite: Pelukis<SifatKucing> = (ctx, x, y, ukuran, tebal, sifat) => {
  const rangka = sifat.raja ? RANGKA_RAJA : RANGKA[nomorDesain(sifat.desain ?? 0, RANGKA.length)];
  if (!adaSpritePentoldaki(rangka.badan)) return gambarKucingVektor(ctx, x, y, ukuran, tebal, sifat);
  const { s: meter = ukuran, cermin } = sifat;
  if (cermin) {
    ctx.save();
    // Mirrors about the cat's own x, which stays put: with x at 50, a point at 60 goes to 40. The
    // vector cat is handed `sifat` before this, outside the mirroring.
    ctx.transform(-1, 0, 0, 1, 2 * x, 0);
  }
  if (!gambarPose(ctx, x, y, meter, rangka, sifat)) gambarJalan(ctx, x, y, meter, rangka, sifat);
  if (cermin) ctx.restore();
};
