import type { SetelanSuara } from '../../../../sv-game/shared/suara';
import { createSuara, type MesinSuara, type OpsiBunyi } from '../../../../sv-game/shared/suara/mesin';
import { asalOverlay } from '../../../inti/overlay';
import type { DeskriptorSuara } from '../katalog/bentuk';
import type { PemutarGame, PemutarSuara } from './tipe';

type BuatPemutar = NonNullable<DeskriptorSuara['pemutar']>;

const dibuat = new Map<BuatPemutar, PemutarGame>();
let tanjakan: MesinSuara | undefined;

/** One player of each kind for the whole app. */
export function ambilPemutar(buat: BuatPemutar): PemutarGame {
  const pemutar = dibuat.get(buat) ?? buat();
  dibuat.set(buat, pemutar);
  return pemutar;
}

/** The sound engine that the tanjakan game itself plays with. */
function pemutarTanjakan(): MesinSuara {
  tanjakan ??= createSuara();
  return tanjakan;
}

export function aturSemuaPemutar(vol: SetelanSuara): void {
  // The shared engine last: a player's own engine knows nothing of replaced files, which the whole page has in common.
  for (const pemutar of [...dibuat.values(), tanjakan]) pemutar?.atur(vol);
}

/** The shared engine has no stop: what it has begun plays out, but for the rain. */
export function hentikanSemuaPemutar(): void {
  for (const pemutar of dibuat.values()) pemutar.henti();
  tanjakan?.hujanLatar(0);
}

/** A player that is awake and set to the levels. Browsers let it sound only when this runs inside a tap. */
export function siapkanPemutar(vol: SetelanSuara, { pemutar: buat }: DeskriptorSuara): PemutarSuara {
  const pemutar = buat ? ambilPemutar(buat) : pemutarTanjakan();
  pemutar.siap();
  if (!buat) pemutarTanjakan().sumber(asalOverlay());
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
