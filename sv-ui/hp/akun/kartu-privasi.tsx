/*
 * Lets the account holder decide who learns of their lives, with two switches that each save to
 * the service on the tap. A tap goes through ganti, which moves the switch first, sends the value
 * by simpanTampil and then settles on the answer or goes back. Both switches share one busy flag
 * and one error flag, so one request runs at a time and one message serves both. With pad set, a
 * sample entry stands below while the first switch is on.
 */
import { useState } from 'react';
import type { Jawaban } from '../../../sv-game/shared/live/jawaban';
import { Ikon } from '../../icons';
import { panggilApi } from '../../inti/api';
import { daftarGameHp, gameHpTerpilih } from '../../inti/katalog/game-hp';
import { pakaiKeadaan } from '../../inti/toko';
import type { AkunSaya } from '../../inti/toko/keadaan';
import { BarisAturHp, PilHp, SakelarHp } from '../../kit/hp';
import { KotakPesan } from '../../kit/hp/catatan-kecil';
import { pakaiMasihTerpasang } from '../../kit/kait';
import { muatUlangAkun } from '../../sambungan/akun/catatan-akun';
import { ringkasAkun } from '../../sambungan/akun/ringkasan-akun';
import { TEKS_HP } from '../../teks/teks-hp';
import { FotoAvatar, namaTampilTiktok } from './foto-avatar';
import { bacaTampilSedangLive, bacaTampilWebDiscord } from './privasi';

type JawabanTampil = Jawaban['tampil'];

/** Saves a switch; the service has the last word on its value. */
async function simpanTampil(jalur: string, medan: readonly (keyof JawabanTampil)[], boleh: boolean): Promise<boolean> {
  const jawaban = await panggilApi<'tampil'>(`/v1/me/${jalur}`, { method: 'PUT', body: { boleh } });
  // Takes the first listed field that holds a boolean. With ['boleh', 'tampil'] and an answer of {
  // tampil: false }, boleh is skipped and the result is false; a test for truthiness would lose
  // that false.
  const nilai = medan.map((satu) => jawaban[satu]).find((isi) => typeof isi === 'boolean');
  // An answer without a boolean in these fields counts as agreement with the value that was sent.
  return nilai ?? boleh;
}

/** Whether other streamers see when the account is live. */
const setTampilSedangLive = (boleh: boolean): Promise<boolean> =>
  simpanTampil('tampil-sedang-live', ['boleh', 'tampil'], boleh);

/** Whether the web site and the community's Discord tell of it. */
const setTampilWebDiscord = (boleh: boolean): Promise<boolean> =>
  simpanTampil('tampil-web-discord', ['tampil', 'boleh'], boleh);

/** The account as an entry of the live-now list. */
function ContohTampilLive({ me }: { me: AkunSaya | null }) {
  const idGame = gameHpTerpilih();
  const game = pakaiKeadaan((keadaan) => daftarGameHp(keadaan).find(({ id }) => id === idGame)?.name);
  return (
    <div className="hp-contoh-live">
      <small>{TEKS_HP.akunBeginiTampil}</small>
      <div className="hp-baris">
        <span className="hp-cincin-live">
          <FotoAvatar foto={me?.tiktok?.foto} ukuran={40} />
        </span>
        <span className="hp-baris-teks">
          <b>{namaTampilTiktok(me, ringkasAkun({ me }).name)}</b>
          <span className="hp-baris-isi">{game ?? TEKS_HP.tabGame}</span>
        </span>
        <PilHp>
          <Ikon name="jam" size={14} />
          {TEKS_HP.liveIniLama}
        </PilHp>
      </div>
    </div>
  );
}

export interface PropsKartuPrivasiAkun {
  me: AkunSaya | null;
  /** Shows how the account appears. */
  pad?: boolean;
}

/** Who learns that the account is live. */
export function KartuPrivasiAkun({ me, pad = false }: PropsKartuPrivasiAkun) {
  // The account sets the switch on the first render only; after that it follows taps and the
  // service's answers.
  const [tampil, aturTampil] = useState(() => bacaTampilSedangLive(me));
  const [web, aturWeb] = useState(() => bacaTampilWebDiscord(me));
  const [sibuk, aturSibuk] = useState(false);
  const [gagal, aturGagal] = useState(false);
  const terpasang = pakaiMasihTerpasang();

  async function ganti(atur: (on: boolean) => void, simpan: (on: boolean) => Promise<boolean>, on: boolean) {
    aturGagal(false);
    aturSibuk(true);
    atur(on);
    try {
      const hasil = await simpan(on);
      // The card may have left the screen during the request, so each state change after the await
      // asks first.
      if (terpasang()) atur(hasil);
      // Not awaited, and its failure is swallowed here: otherwise a failed refresh would reach the
      // catch below and turn back a switch whose value was already saved.
      muatUlangAkun().catch(() => {});
    } catch {
      if (!terpasang()) return;
      // The switches are disabled while a save runs, so the value before the tap is the opposite
      // of on.
      atur(!on);
      aturGagal(true);
    } finally {
      if (terpasang()) aturSibuk(false);
    }
  }
  return (
    <section className="hp-kartu hp-privasi" aria-label="Privasi">
      <BarisAturHp judul={TEKS_HP.tampilSedangLive} isi={TEKS_HP.tampilSedangLiveIsi}>
        <SakelarHp
          label={TEKS_HP.tampilSedangLive}
          on={tampil}
          nonaktif={sibuk}
          onChange={(on) => void ganti(aturTampil, setTampilSedangLive, on)}
        />
      </BarisAturHp>
      <BarisAturHp judul={TEKS_HP.tampilWebDiscord} isi={TEKS_HP.tampilWebDiscordIsi}>
        <SakelarHp
          label={TEKS_HP.tampilWebDiscord}
          on={web}
          nonaktif={sibuk}
          onChange={(on) => void ganti(aturWeb, setTampilWebDiscord, on)}
        />
      </BarisAturHp>
      {gagal && (
        <KotakPesan nada="awas" role="status">
          {TEKS_HP.tampilGagal}
        </KotakPesan>
      )}
      {pad && tampil && <ContohTampilLive me={me} />}
    </section>
  );
}
