/*
 * Draws the two cards of a Roblox live: one to start it and one while it runs. The start card
 * lists what is lacking, takes the code that links the game's server, and opens a sheet that
 * settles the channel and starts the session. Once there is a session, its id is stored to make
 * this phone the controller, and the route goes to 'beranda'. The card of the running live clears
 * that id when it leaves the page and no session runs any more. Both cards share the code form,
 * which takes the state of the link from the store.
 */
import './kartu-roblox.css';
import { type FormEvent, useEffect, useState } from 'react';
import { Ikon } from '../../icons';
import { GalatApi, pesanGalat } from '../../inti/api';
import { tautanMulaiRoblox } from '../../inti/katalog/game-hp';
import type { InfoGame } from '../../inti/katalog/katalog-game';
import { buatRuteHp } from '../../inti/rute';
import { ambilKeadaan, pakaiKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi, SesiLive } from '../../inti/toko/keadaan';
import { BarisChannel, channelAktif, PilihChannel } from '../../kit/channel-tiktok';
import { GambarGameHp, LogoGameHp } from '../../kit/gambar-game';
import { BarisKesiapanHp, LembarHp, PilHp } from '../../kit/hp';
import { KotakPesan } from '../../kit/hp/catatan-kecil';
import { bukaRute } from '../../kit/hp/navigasi';
import { muatUlangAkun } from '../../sambungan/akun/catatan-akun';
import { ringkasAkun } from '../../sambungan/akun/ringkasan-akun';
import { mulaiSesiLive } from '../../sambungan/live/sesi';
import { pakaiSambunganRoblox, sambungkanRoblox, statusSambunganRoblox } from '../../setelan/roblox/sambungan';
import { TEKS_HP } from '../../teks/teks-hp';
import { AkhiriLive, AngkaLive, GambarTersiar } from '../beranda/kartu-live';
import { BarisBelumSiap, KepalaMulai, TombolMulaiLive } from '../beranda/kartu-mulai';
import { buatDaftarKesiapan, cekKesiapanLiveHp, type DaftarKesiapan, type OpsiKesiapanHp } from '../game/kesiapan';
import { bukaTautanLuar, type StatusPonsel } from '../host/jembatan-ponsel';
import { cekSesiJalan, hentikanBacaanHp } from '../host/live-ponsel';
import { simpanSesiPengendali } from '../live/kendali';

// Games that the streamer plays in Roblox: the phone starts and ends the live, links the game's server to the account
// and shows the live's numbers.

/** What a live needs that the phone only controls. */
export function cekKesiapanRoblox(keadaan: KeadaanAplikasi, idGame: string, opsi: OpsiKesiapanHp): DaftarKesiapan {
  // `versiOk` is spread last, so it wins over a value in `opsi`.
  const daftar = cekKesiapanLiveHp(keadaan, idGame, { ...opsi, versiOk: true });
  const items = daftar.items.filter(({ key }) => key !== 'layananHp' && key !== 'versi');
  // `ready` is reckoned again from the items that are left, because the one in `daftar` still
  // counts the two that were taken out: a lacking 'layananHp' would otherwise block the start
  // without being listed.
  return { ...daftar, items, ready: buatDaftarKesiapan(daftar.game, items).ready };
}

const bukaRoblox = ({ id }: InfoGame) => void bukaTautanLuar(tautanMulaiRoblox(id));

// ---------------------------------------------------------------- connection code

const KODE_TIDAK_DIKENAL =
  'Kode tidak dikenal. Pastikan game Roblox masih terbuka dan kodenya sama dengan di layar game.';

/**
 * Shows whether the game's server is linked, with the form below it while it is not. Success is
 * not kept here: the row turns, and the form and any old error vanish, when
 * `statusSambunganRoblox` reports the link.
 */
function FormKodeRoblox({ gameId }: { gameId: string }) {
  // Called for its effect; the state of the link is read from the store in the next line.
  pakaiSambunganRoblox();
  const { ada } = pakaiKeadaan((keadaan) => statusSambunganRoblox(keadaan, gameId));
  const [kode, aturKode] = useState('');
  const [galat, aturGalat] = useState('');
  const [sibuk, aturSibuk] = useState(false);

  async function kirim(kejadian: FormEvent) {
    // Without this the browser would submit the form itself and reload the page.
    kejadian.preventDefault();
    // The field already drops all but digits and cuts at six, so this stops a code that is too
    // short: "12 34a" is held as "1234" and refused before any call.
    if (kode.length !== 6) return aturGalat(TEKS_HP.robloxKodeSalah);
    aturGalat('');
    aturSibuk(true);
    try {
      await sambungkanRoblox(kode);
      // Emptied only after success, so a refused code stays in the field to be corrected.
      aturKode('');
    } catch (sebab) {
      // Status 404 is told as an unknown code; other failures get the text of `pesanGalat`.
      aturGalat(sebab instanceof GalatApi && sebab.status === 404 ? KODE_TIDAK_DIKENAL : pesanGalat(sebab));
    } finally {
      // Runs after success and failure alike, so the field cannot stay locked.
      aturSibuk(false);
    }
  }
  return (
    <div className="hp-kode-roblox">
      <ul className="hp-daftar">
        <BarisKesiapanHp
          ok={ada}
          judul={TEKS_HP.robloxLangkah2}
          isi={ada ? TEKS_HP.robloxTersambung : TEKS_HP.robloxLangkah2Isi}
        />
      </ul>
      {!ada && (
        <form noValidate onSubmit={kirim}>
          <input
            className="input angka"
            inputMode="numeric"
            autoComplete="off"
            pattern="[0-9]*"
            placeholder="000000"
            aria-label={TEKS_HP.robloxKodeLabel}
            aria-invalid={galat !== '' || undefined}
            value={kode}
            disabled={sibuk}
            onChange={({ target }) => aturKode(target.value.replace(/\D/g, '').slice(0, 6))}
          />
          <button type="submit" className="btn utama" disabled={sibuk} aria-busy={sibuk || undefined}>
            {TEKS_HP.robloxSambungkan}
          </button>
        </form>
      )}
      {galat && !ada && (
        <KotakPesan nada="awas" role="alert">
          {galat}
        </KotakPesan>
      )}
    </div>
  );
}

// ---------------------------------------------------------------- start

export interface PropsKartuMulaiRoblox {
  game: InfoGame;
  status: StatusPonsel | null;
  gameSeluler?: OpsiKesiapanHp['gameSeluler'];
  /**
   * True puts the game's picture above the card; else its logo stands in the head.
   */
  pad?: boolean;
}

export function KartuMulaiRoblox({ game, status, gameSeluler = '', pad = false }: PropsKartuMulaiRoblox) {
  // The readiness list reads the whole record; these are the fields that change it.
  const { starting } = pakaiKeadaan(({ me, net, starting, live }) => ({ me, net, starting, live }));
  // `ambilKeadaan()` reads the record without subscribing to it. If the check comes to depend on
  // another field, add that field to the selector above, or the list stays as it was until
  // something else redraws the card.
  const daftar = cekKesiapanRoblox(ambilKeadaan(), game.id, { gameSeluler, status });
  const [lembar, aturLembar] = useState(false);
  // Just the lacking items of level 'wajib' get a row; a lacking item of another level is not
  // shown here.
  const kurang = daftar.items.filter(({ ok, level }) => !ok && level === 'wajib');
  return (
    <section
      className={`hp-kartu hp-mulai-live ${pad ? 'ada-gambar' : ''}`}
      aria-label={`${TEKS_HP.robloxJudul} · ${game.name}`}
    >
      {pad && (
        <div className="hp-mulai-gambar">
          <GambarGameHp g={game} />
          <PilHp nada="info">{TEKS_HP.gameRoblox}</PilHp>
        </div>
      )}
      <div className="hp-mulai-isi">
        <KepalaMulai
          logo={!pad && <LogoGameHp g={game} size={56} />}
          judul={TEKS_HP.robloxJudul}
          isi={game.name}
          ganti="Ganti"
        />
        <ul className="hp-daftar" aria-label={TEKS_HP.robloxJudul}>
          <BarisKesiapanHp
            ok
            judul={TEKS_HP.robloxLangkah1}
            isi={TEKS_HP.robloxLangkah1Isi}
            aksi={{ label: TEKS_HP.bukaRoblox, mati: !tautanMulaiRoblox(game.id), onClick: () => bukaRoblox(game) }}
          />
          {kurang.map((item) => (
            <BarisBelumSiap {...item} key={item.key} />
          ))}
        </ul>
        <FormKodeRoblox gameId={game.id} />
        <TombolMulaiLive
          bisa={daftar.ready && !starting}
          memulai={starting}
          onMulai={() => aturLembar(true)}
          petunjuk={TEKS_HP.robloxMulaiPetunjuk}
        />
      </div>
      {lembar && <LembarMulaiRoblox game={game} onTutup={() => aturLembar(false)} />}
    </section>
  );
}

export interface PropsLembarMulaiRoblox {
  game: InfoGame;
  onTutup: () => void;
}

/** The live of the game that runs although its start has failed: only the service's answer was lost. */
async function cariLiveMulai(game: string): Promise<SesiLive | undefined> {
  // A failed reload is swallowed on purpose: the session already in the store is then the one
  // looked at.
  await muatUlangAkun().catch(() => {});
  const { session } = ambilKeadaan();
  // A session of another game is not taken for this start.
  return session?.gameId === game ? session : undefined;
}

/** Asks for the TikTok channel, then starts the live with this phone as its controller. */
function LembarMulaiRoblox({ game, onTutup }: PropsLembarMulaiRoblox) {
  const me = pakaiKeadaan((keadaan) => keadaan.me);
  const { channels } = ringkasAkun({ me });
  const aktif = channelAktif({ me });
  // Taken once, when the sheet opens; a later change of the active channel does not move the
  // choice.
  const [pilihan, aturPilihan] = useState(aktif?.id ?? '');
  const [sibuk, aturSibuk] = useState(false);
  // A choice that is no longer in the list falls back to the active channel. With neither, the
  // start button stays disabled.
  const dipilih = channels.find(({ id }) => id === pilihan) ?? aktif;

  async function mulai() {
    aturSibuk(true);
    // Sent only when the choice differs from the active channel. With "a" active, picking "b"
    // passes `channelId` "b", while keeping "a" passes `channelOk` alone.
    const channelId = dipilih?.id && dipilih.id !== aktif?.id ? dipilih.id : undefined;
    // The search runs only when the start gave no session, so a normal start needs no reload of
    // the account.
    const sesi =
      (await mulaiSesiLive(game.id, { channelOk: true, ...(channelId && { channelId }) })) ??
      (await cariLiveMulai(game.id));
    aturSibuk(false);
    // Without a session the sheet stays open and is unlocked again, so the start can be repeated.
    if (!sesi?.id) return;
    // Stored before the route changes, so the page that opens next finds this phone as the
    // controller.
    simpanSesiPengendali(sesi.id);
    onTutup();
    bukaRute(buatRuteHp('beranda'));
  }
  // The sheet's own closing does nothing while a start is under way, so the outcome still has a
  // place to show.
  return (
    <LembarHp judul={TEKS_HP.channelTanya} onTutup={() => sibuk || onTutup()}>
      {dipilih ? <BarisChannel c={dipilih} besar /> : <p>{TEKS_HP.kabarTiktokBelum}</p>}
      {channels.length > 1 && (
        <PilihChannel channels={channels} value={pilihan} onChange={aturPilihan} disabled={sibuk} />
      )}
      <a className="btn-tautan" href={buatRuteHp('tiktok')} onClick={onTutup}>
        {TEKS_HP.channelGanti}
      </a>
      <button
        type="button"
        className="btn utama besar"
        disabled={sibuk || !dipilih}
        aria-busy={sibuk || undefined}
        onClick={mulai}
      >
        <i className="hp-titik" aria-hidden="true" />
        {sibuk ? 'Memulai…' : 'Ya, mulai live'}
      </button>
    </LembarHp>
  );
}

// ---------------------------------------------------------------- the running live

export function KartuLiveRoblox({ game }: { game: InfoGame }) {
  pakaiSambunganRoblox();
  const { ada } = pakaiKeadaan((keadaan) => statusSambunganRoblox(keadaan, game.id));
  // A live whose end has failed goes on, and so does this phone's control of it.
  useEffect(
    () => () => {
      // Runs when the card is unmounted, not on redraws, since the dependency list is empty. With
      // no session left, the readings stop first and then the stored id is cleared.
      if (cekSesiJalan()) return;
      hentikanBacaanHp();
      simpanSesiPengendali('');
    },
    [],
  );
  // While the server is not linked, the code form takes the place of the connected row, so the
  // link can also be made during the live.
  return (
    <section className="hp-kartu hp-mulai-live ada-gambar" aria-label={TEKS_HP.robloxLiveJudul(game.name)}>
      <GambarTersiar game={game} />
      <div className="hp-mulai-isi">
        <div>
          <h2>{TEKS_HP.robloxLiveJudul(game.name)}</h2>
          <p className="redup">{ada ? TEKS_HP.robloxLiveIsi : TEKS_HP.robloxLiveTunggu}</p>
        </div>
        <AngkaLive />
        {ada ? (
          <ul className="hp-daftar">
            <BarisKesiapanHp ok judul={TEKS_HP.robloxTersambung} />
          </ul>
        ) : (
          <FormKodeRoblox gameId={game.id} />
        )}
        <button
          type="button"
          className="btn utama besar"
          disabled={!tautanMulaiRoblox(game.id)}
          onClick={() => bukaRoblox(game)}
        >
          <Ikon name="permainan" size={20} />
          {TEKS_HP.bukaRoblox}
        </button>
        <AkhiriLive />
      </div>
    </section>
  );
}
