import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { cleanCara, MODE_DUAKUBU, type ModeMain } from '../../../sv-game/shared/dua-kubu';
import { fiturDuaKubu } from '../../inti/katalog/fitur';
import { cekFiturBoleh, keadaanFitur } from '../../inti/katalog/rilis';
import { pakaiKeadaan } from '../../inti/toko';
import { ambilSetelanGame } from '../toko';

/** The stored mode, and whether the two-camp one is in force: without the feature it is not, whatever is stored. */
export function pakaiModeDuaKubu(gameId: string): { boleh: boolean; cara: ModeMain; aktif: boolean } {
  const boleh = pakaiKeadaan((keadaan) => cekFiturBoleh(keadaan, fiturDuaKubu));
  const cara = pakaiKeadaan((keadaan) => cleanCara(keRekam(ambilSetelanGame(gameId, keadaan).data?.aturan).cara));
  return { boleh, cara, aktif: boleh && cara === MODE_DUAKUBU };
}

export const pakaiDuaKubuKhususAdmin = (): boolean =>
  pakaiKeadaan((keadaan) => keadaanFitur(keadaan, fiturDuaKubu) === 'admin');
