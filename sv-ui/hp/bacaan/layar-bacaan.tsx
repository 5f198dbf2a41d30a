import './layar-bacaan.css';
import { useEffect, useState } from 'react';
import { AUDIENS_BACAAN, bersihkanSetelanBacaan, modeBacaKomentar, type SetelanBacaan } from '../../aksi/bacaan';
import { dokSuaraGame, siapkanSetelanGame, ubahSuaraGame } from '../../aksi/per-game/setelan-game';
import { bersihkanSetelanTts, type SetelanTts, setelanTtsBawaan } from '../../aksi/suara/setelan-tts';
import { adaJembatanHp, hostHpDukung } from '../../host/info-hp';
import { Ikon } from '../../icons';
import { muatDok } from '../../inti/dokumen';
import { pakaiDok } from '../../inti/dokumen/pakai-dok';
import { daftarGameHp, gameHpTerpilih } from '../../inti/katalog/game-hp';
import { buatRuteHp } from '../../inti/rute';
import { ambilKeadaan, pakaiKeadaan } from '../../inti/toko';
import type { BagianSuara } from '../../inti/toko/keadaan';
import { BarisAturHp, KartuHp, KepalaHp, MemuatHp, SakelarHp, SegmenHp } from '../../kit/hp';
import { CatatanKecil, KotakPesan } from '../../kit/hp/catatan-kecil';
import { cekSesiJalan } from '../../sambungan/live/sesi-hp';
import { TEKS_HP } from '../../teks/teks-hp';
import { nadaBacaHp } from '../host/ponsel/bacaan';
import { pakaiTata } from '../host/tata-letak';
import { GagalMuat } from '../laporan/gagal-muat';
import { CipPilihan } from '../laporan/pilihan';

type Pilihan = readonly (readonly [nilai: string, label: string])[];

const PILIHAN_KECEPATAN_BACA: Pilihan = [
  ['0.8', 'Pelan'],
  ['1', 'Normal'],
  ['1.3', 'Cepat'],
];
const PILIHAN_NADA_BACA: Pilihan = [
  ['-3', 'Rendah'],
  ['0', 'Normal'],
  ['3', 'Tinggi'],
];

/** The choice nearest to a stored number. */
const pilihanTerdekat = (pilihan: Pilihan, angka: number): string =>
  pilihan.map(([nilai]) => nilai).reduce((a, b) => (Math.abs(Number(b) - angka) < Math.abs(Number(a) - angka) ? b : a));

/** Semitones as the factor that speech synthesis takes. */
const faktorNada = nadaBacaHp;

/** Lets the phone's own voice say a sentence; false when it has none. */
function cobaSuaraBacaan(rate: number, pitch: number, teks: string = TEKS_HP.bacaContohTeks): boolean {
  try {
    const ucapan = new SpeechSynthesisUtterance(teks);
    ucapan.lang = 'id-ID';
    ucapan.rate = Number.isFinite(rate) ? rate : 1;
    ucapan.pitch = faktorNada(pitch);
    speechSynthesis.cancel();
    speechSynthesis.speak(ucapan);
    return true;
  } catch {
    return false;
  }
}

const simpanTts = (game: string, ubahan: Partial<SetelanTts>) =>
  ubahSuaraGame(game, (bagian) => ({ ...bagian, tts: { ...(bagian.tts ?? setelanTtsBawaan), ...ubahan } }));

const komentarAkun = (): unknown => ambilKeadaan().docs.suara?.data?.komentar;

const simpanKomentar = (game: string, ubahan: Partial<SetelanBacaan>) =>
  ubahSuaraGame(game, (bagian) => ({
    ...bagian,
    komentar: { ...bersihkanSetelanBacaan(bagian.komentar ?? komentarAkun()), ...ubahan },
  }));

function KartuAksi({ game, tts }: { game: string; tts: SetelanTts }) {
  const [bisu, aturBisu] = useState(false);
  const nada = (ubahan: Partial<SetelanTts>) => simpanTts(game, { ...ubahan, gaya: 'kustom' });
  return (
    <KartuHp judul={TEKS_HP.bacaAksiJudul}>
      <BarisAturHp ikon="mikrofon" judul={TEKS_HP.bacaAksi} isi={TEKS_HP.bacaAksiIsi}>
        <SakelarHp label={TEKS_HP.bacaAksi} on={tts.aktif} onChange={(aktif) => simpanTts(game, { aktif })} />
      </BarisAturHp>
      {tts.aktif && (
        <>
          <BarisAturHp judul={TEKS_HP.bacaKecepatan}>
            <SegmenHp
              label={TEKS_HP.bacaKecepatan}
              kelas="kecil"
              pilihan={PILIHAN_KECEPATAN_BACA}
              nilai={pilihanTerdekat(PILIHAN_KECEPATAN_BACA, tts.rate)}
              onPilih={(nilai) => nada({ rate: Number(nilai) })}
            />
          </BarisAturHp>
          <BarisAturHp judul={TEKS_HP.bacaNada}>
            <SegmenHp
              label={TEKS_HP.bacaNada}
              kelas="kecil"
              pilihan={PILIHAN_NADA_BACA}
              nilai={pilihanTerdekat(PILIHAN_NADA_BACA, tts.pitch)}
              onPilih={(nilai) => nada({ pitch: Number(nilai) })}
            />
          </BarisAturHp>
          <button type="button" className="btn" onClick={() => aturBisu(!cobaSuaraBacaan(tts.rate, tts.pitch))}>
            <Ikon name="suara" size={20} />
            {TEKS_HP.bacaContoh}
          </button>
          {bisu && (
            <KotakPesan nada="awas" role="status">
              {TEKS_HP.bacaTidakBisa}
            </KotakPesan>
          )}
        </>
      )}
    </KartuHp>
  );
}

/** Whose comments the rules let through, in the words of the rules. */
function teksAturanBaca({ siapa, vip, jeda }: SetelanBacaan): string {
  const boleh = AUDIENS_BACAAN.filter(([id]) => siapa[id] && (id !== 'vip' || vip.length > 0));
  const nama = (siapa.semua ? boleh.slice(0, 1) : boleh).map(([, label]) => label.toLowerCase());
  return `${TEKS_HP.bacaSiapa(nama.join(', '))} ${jeda ? TEKS_HP.bacaJeda(jeda) : ''}`;
}

function KartuKomentar({ game, komentar }: { game: string; komentar: SetelanBacaan }) {
  const petunjuk = modeBacaKomentar.find(([mode]) => mode === komentar.mode)?.[2];
  return (
    <KartuHp judul={TEKS_HP.bacaKomentarJudul}>
      <p className="redup">{TEKS_HP.bacaKomentarIsi}</p>
      <SegmenHp
        label={TEKS_HP.bacaKomentarJudul}
        pilihan={modeBacaKomentar.map(([mode, label]) => [mode, label] as const)}
        nilai={komentar.mode}
        onPilih={(mode) => simpanKomentar(game, { mode })}
      />
      <p>{petunjuk}</p>
      {komentar.mode !== 'mati' && <p className="redup">{teksAturanBaca(komentar)}</p>}
      {komentar.mode === 'perintah' && <p>{TEKS_HP.bacaPerintah(komentar.awalan)}</p>}
    </KartuHp>
  );
}

function SetelanGame({ game, bagian }: { game: string; bagian: BagianSuara }) {
  return (
    <div className="hp-bacaan">
      <KartuAksi game={game} tts={bersihkanSetelanTts(bagian.tts)} />
      <KartuKomentar game={game} komentar={bersihkanSetelanBacaan(bagian.komentar ?? komentarAkun())} />
    </div>
  );
}

function IsiBacaan({ game }: { game: string }) {
  const dok = pakaiDok('suara');
  const bagian = pakaiKeadaan((keadaan) => dokSuaraGame(keadaan, game));
  const perluBagian = dok?.data !== undefined && !bagian;
  useEffect(() => {
    if (perluBagian) siapkanSetelanGame('suara', game);
  }, [perluBagian, game]);

  if (!bagian) {
    return dok?.state === 'gagal' ? (
      <GagalMuat error={TEKS_HP.bacaGagalMuat} onUlang={() => void muatDok('suara')} />
    ) : (
      <MemuatHp teks={TEKS_HP.bacaMemuat} />
    );
  }
  return (
    <>
      {dok?.state === 'gagal' && (
        // No toast shows while a live runs, and this screen is open then.
        <KotakPesan nada="awas" role="status">
          {dok.error}
        </KotakPesan>
      )}
      <SetelanGame game={game} bagian={bagian} />
      <div className="tumpuk">
        <CatatanKecil>{TEKS_HP.bacaCatatan}</CatatanKecil>
        {adaJembatanHp && !hostHpDukung('bacakan') && <CatatanKecil ikon="unduh">{TEKS_HP.bacaPerluApk}</CatatanKecil>}
      </div>
    </>
  );
}

/** What is read aloud, by game. */
export function LayarBacaan() {
  const games = pakaiKeadaan(daftarGameHp);
  const [pilihan, aturPilihan] = useState('');
  const gameKini = pakaiKeadaan((keadaan) => (cekSesiJalan(keadaan) && keadaan.live.game) || gameHpTerpilih(keadaan));
  const game = games.find(({ id }) => id === (pilihan || gameKini)) ?? games[0];
  const sempit = pakaiTata() === 'hp';
  return (
    <>
      <KepalaHp judul={TEKS_HP.bacaJudul} kembali={sempit ? buatRuteHp('lainnya') : undefined} />
      <main className="hp-isi lebar">
        {games.length > 1 && (
          <CipPilihan
            label={TEKS_HP.peringkatPilihGame}
            pilihan={games.map(({ id, name }) => [id, name] as const)}
            nilai={game.id}
            onPilih={aturPilihan}
          />
        )}
        {game ? <IsiBacaan key={game.id} game={game.id} /> : <p className="redup">{TEKS_HP.pilihGameDulu}</p>}
      </main>
    </>
  );
}
