import type { SetelanSuara } from '../../../../sv-game/shared/suara';
import { kunciKatalog } from '../../../../sv-game/shared/suara/katalog';
import { createSuara, type MesinSuara, type OpsiBunyi } from '../../../../sv-game/shared/suara/mesin';
import { asalOverlay } from '../../../inti/overlay';
import type { DeskriptorSuara, LangkahSuara } from '../katalog/bentuk';
import type { PemutarGame, PemutarSuara } from './tipe';

type BuatPemutar = NonNullable<DeskriptorSuara['pemutar']>;

const dibuat = new Map<BuatPemutar, PemutarGame>();
/** The games without a player of their own share an engine, set up as in the game. */
const mesin = new Map<DeskriptorSuara['grup'], MesinSuara>();
/** Counts the stops. */
let giliran = 0;

/** One player of each kind for the whole app. */
export function ambilPemutar(buat: BuatPemutar): PemutarGame {
  const pemutar = dibuat.get(buat) ?? buat();
  dibuat.set(buat, pemutar);
  return pemutar;
}

function ambilMesin({ grup }: DeskriptorSuara): MesinSuara {
  const ada = mesin.get(grup) ?? createSuara({ grup });
  mesin.set(grup, ada);
  return ada;
}

export function aturSemuaPemutar(vol: SetelanSuara): void {
  // The shared engine last: a player's own engine knows nothing of replaced files, which the whole page has in common.
  for (const pemutar of [...dibuat.values(), ...mesin.values()]) pemutar.atur(vol);
}

/** The shared engine has no stop: what it has begun plays out, but for the rain. */
export function hentikanSemuaPemutar(): void {
  giliran++;
  for (const pemutar of dibuat.values()) pemutar.henti();
  for (const satu of mesin.values()) satu.hujanLatar(0);
}

/** A player that is awake and set to the levels. Browsers let it sound only when this runs inside a tap. */
export function siapkanPemutar(vol: SetelanSuara, SG: DeskriptorSuara): PemutarSuara {
  const pemutar = SG.pemutar ? ambilPemutar(SG.pemutar) : ambilMesin(SG);
  pemutar.siap();
  if (!SG.pemutar) ambilMesin(SG).sumber(asalOverlay());
  pemutar.atur(vol);
  return pemutar;
}

const LAMA_HUJAN_MS = 3500;
let timerHujanLatar: ReturnType<typeof setTimeout> | undefined;

/** Plays a row's sound or a step of the demo. Rain without a level of its own is a preview, and ends. */
export function bunyikanLangkah(pemutar: PemutarSuara, nama: string, opsi: OpsiBunyi = {}): void {
  if (nama === 'kendaraan') {
    pemutar.cobaKendaraan?.(String(opsi.jenis), Number(opsi.detik) || 3);
  } else if (nama === 'hujanLatar') {
    clearTimeout(timerHujanLatar);
    pemutar.hujanLatar?.(opsi.I === undefined ? 1 : Number(opsi.I));
    if (opsi.I === undefined) timerHujanLatar = setTimeout(() => pemutar.hujanLatar?.(0), LAMA_HUJAN_MS);
  } else {
    pemutar.bunyi(nama, opsi);
  }
}

/** The catalogue's name of what a step plays. */
export const kunciLangkah = ([nama, opsi]: LangkahSuara): string => kunciKatalog(nama, opsi);

/** Plays it as soon as its file is there: a sound that was just replaced is not heard as it was. */
export async function cobaLangkah(pemutar: PemutarSuara, langkah: LangkahSuara): Promise<void> {
  const ini = giliran;
  await pemutar.muatSemua?.([kunciLangkah(langkah)]);
  if (ini === giliran) bunyikanLangkah(pemutar, ...langkah);
}
