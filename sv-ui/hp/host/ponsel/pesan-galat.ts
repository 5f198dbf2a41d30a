/*
 * Picks the text for a failed call: the message sent along in `extra` first, then the phone's own
 * text for the code, then the general one.
 */
import { ambilMilik, keRekam } from '../../../../sv-game/shared/bersih/saring';
import { pesanGalat } from '../../../inti/api';
import { TEKS_HP } from '../../../teks/teks-hp';

const TEKS_GALAT_HP = {
  game_tidak_untuk_hp: TEKS_HP.gameTidakUntukHp,
  perlu_masuk_perangkat: TEKS_HP.perluMasukPerangkat,
  perbarui_aplikasi: TEKS_HP.perbaruiAplikasi,
  bukan_sesi_hp: TEKS_HP.bukanSesiHp,
  url_ditolak: TEKS_HP.tautanDitolak,
  jaringan: TEKS_HP.galatJaringan,
  kesalahan_server: TEKS_HP.galatUmum,
};

/** What the phone says about a failed call of the service or of the phone host. */
export function pesanGalatHp(galat: unknown): string {
  // `Object` turns null or undefined into an empty object, so an error without any code ends as
  // the network text.
  const { code, kode, extra } = Object(galat) as Record<string, unknown>;
  const { pesan } = keRekam(extra);
  if (typeof pesan === 'string' && pesan.trim()) return pesan.trim();
  const sebab = code || kode;
  return ambilMilik(TEKS_GALAT_HP, sebab) ?? (sebab ? pesanGalat(galat) : TEKS_HP.galatJaringan);
}
