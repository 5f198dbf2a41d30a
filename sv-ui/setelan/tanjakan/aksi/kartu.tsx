/*
 * Holds three cards of the action page: push strength per coin, the value of donations, and the
 * comment challenge. Each reads the settings document from its props and writes changes through
 * the store's update functions, so a new value comes back as a new document. The strength set in
 * the first card also feeds the distances in the donation examples, since both go through the same
 * metres-per-coin function. Only the challenge's word field keeps local state, for text that was
 * refused.
 */
import '../../aturan/kartu-tim.css';
import { useState } from 'react';
import { koinDonasi, tingkatTerdekat } from '../../../../sv-game/shared/aturan/papan-gift';
import { timDariKomentar } from '../../../../sv-game/shared/aturan/penonton';
import { KENDARAAN_PER_TIM, KENDARAAN_TINGKAT } from '../../../../sv-game/shared/tanjakan/kendaraan';
import { meterPerKoinTanjakan } from '../../../../sv-game/shared/tanjakan/meter';
import {
  RENTANG_ATURAN_TANJAKAN,
  type SetelanTanjakan,
  type TantanganGo,
} from '../../../../sv-game/shared/tanjakan/setelan';
import {
  adaPapanGo,
  bersihkanTantanganGo,
  RENTANG_TANTANGAN_GO,
  rapikanKataGo,
} from '../../../../sv-game/shared/tanjakan/tantangan-go';
import type { Tim } from '../../../../sv-game/shared/tim';
import { Ikon } from '../../../icons';
import { formatAngka, formatRupiah } from '../../../inti/dasar/angka';
import { pakaiKeadaan } from '../../../inti/toko';
import { BarisSetelan, InputAngka, InputTeks, Sakelar, Segmen } from '../../../kit';
import { statusJendelaGame } from '../../../sambungan/live/jendela-game';
import { angkaJoin, batasIsian, ikatAturan } from '../../aturan/ikat';
import { BatasEfekDonasi, pakaiMinEfekDonasi } from '../../donasi/batas-efek';
import { ubahAturan, ubahJoin, ubahSetelanGame } from '../../toko';
import { meterKoinSendiri, teksContohMeter } from '../meter';
import { kataTembok, pakaiVersiTampilan } from '../versi';
import { perintahTantanganGo } from './coba';

/**
 * Rupiah amounts for the example lines. They double as React keys, so they must stay distinct.
 */
const CONTOH_DONASI_TANJAKAN = [10_000, 50_000, 250_000];

interface PropsKartu {
  d: SetelanTanjakan;
}

const teksMeterBulat = (meter: number) => `${formatAngka(meter)} m`;
/**
 * Rungs count from 1 and the list from 0, so rung 1 reads index 0. The rung must exist for the
 * team: reading the label of a missing vehicle throws.
 */
const kendaraan = (tim: Tim, tingkat: number) => KENDARAAN_TINGKAT[KENDARAAN_PER_TIM[tim][tingkat - 1]].label;
const pasangan = (tingkat: number) => `${kendaraan('maju', tingkat)} / ${kendaraan('mundur', tingkat)}`;

export function KartuKekuatanDorong({ d: { aturan } }: PropsKartu) {
  const tembok = kataTembok(pakaiVersiTampilan());
  // One stored number holds both the choice and the value: 0 follows the arena's length, anything
  // above 0 is the host's own metres per coin.
  const sendiri = aturan.meterKoin > 0;
  // Used only by the two-way switch. Choosing the arena writes 0 over the host's own figure;
  // choosing "sendiri" writes a starting figure, which has to be above 0 for the switch to stay
  // there.
  const tulis = (meterKoin: number) => ubahAturan({ meterKoin }, 'tanjakan');
  // In arena mode the metres per coin are plain text worked out from the rules; in own mode the
  // same place becomes a field bound to meterKoin. The sentence on HP is left out when the game is
  // won by timer.
  return (
    <div className="kartu tj-kartu">
      <div className="jajar">
        <Segmen
          label="Kekuatan dorong"
          value={sendiri ? 'sendiri' : 'arena'}
          options={[
            ['arena', 'Ikut panjang arena'],
            ['sendiri', 'Atur sendiri'],
          ]}
          onChange={(cara) => tulis(cara === 'arena' ? 0 : meterKoinSendiri(aturan))}
        />
        <b className="jajar">
          1 koin ={' '}
          {sendiri ? (
            <InputAngka
              label="Meter per koin"
              {...ikatAturan(aturan, 'tanjakan', RENTANG_ATURAN_TANJAKAN).angka('meterKoin')}
              step={10}
              style={{ width: 96 }}
            />
          ) : (
            formatAngka(meterPerKoinTanjakan(aturan))
          )}{' '}
          m
        </b>
      </div>
      <p className="tj-teks">
        Gift {teksContohMeter(aturan, formatAngka)}.{' '}
        {aturan.menang !== 'timer' &&
          `HP ${tembok} ${aturan.hpManual ? 'tetap seperti yang diisi host' : 'ikut menyesuaikan'}. `}
        Langsung berlaku untuk gift berikutnya.
      </p>
    </div>
  );
}

export function KartuNilaiDonasiTanjakan({ d: { join, papan, aturan } }: PropsKartu) {
  const perKoin = meterPerKoinTanjakan(aturan);
  const minRp = pakaiMinEfekDonasi();
  // The order of the checks matters. The rupiah minimum comes first, so with a minimum of 20.000
  // the 10.000 example reads as not pushing, however many coins it is worth. Amounts under 1 coin
  // stop next, so the rung lookup only sees 1 coin or more.
  function hasil(rp: number, koin: number): string {
    if (rp < minRp) return 'tidak mendorong (di bawah minimal efek)';
    if (koin < 1) return 'belum cukup untuk tingkat 1';
    // The rung only picks which pair of vehicles is named. The distance comes from the coins
    // themselves: 250 coins at 10 m each give 2500 m, whatever price the rung has.
    const tingkat = tingkatTerdekat(koin, papan);
    return `tingkat ${tingkat} (${pasangan(tingkat)}) · ${teksMeterBulat(koin * perKoin)}`;
  }
  // The rate field and the team-word switch belong to the join rules, not to aturan, so they are
  // written through the join helpers. The notes quote the current team words, which are the same
  // ones the comments use.
  return (
    <div className="kartu tj-kartu" data-uji="donasi-papan">
      <div>
        <BarisSetelan
          title="Nilai donasi"
          note="Nominal donasi (Saweria / Trakteer / SociaBuzz) dihitung jadi koin, lalu jalan di tingkat papan tertinggi yang koinnya cukup. Tidak perlu kode."
        >
          <span className="jajar">
            <InputAngka
              id="tpRpKoin"
              label="Rupiah donasi per 1 koin"
              depan="Rp"
              {...angkaJoin(join, 'tanjakan', 'rpKoin')}
              style={{ width: 160 }}
            />
            <b>= 1 koin</b>
          </span>
        </BarisSetelan>
        <BarisSetelan
          title="Pilih tim lewat pesan"
          note={`Pesan berisi "${join.kataMaju}" = Tim Maju, "${join.kataMundur}" = Tim Mundur (kata sama dengan komentar gabung).`}
        >
          <Sakelar
            label="Kata tim di pesan donasi"
            on={join.donasiKata}
            onChange={(donasiKata) => ubahJoin((kini) => Object.assign(kini, { donasiKata }), 'tanjakan')}
          />
        </BarisSetelan>
      </div>
      <ul className="tj-teks">
        {CONTOH_DONASI_TANJAKAN.map((rp) => {
          // Worked out on each render from the current rate, so the example lines follow the field
          // above them.
          const koin = koinDonasi(rp, join.rpKoin);
          return (
            <li key={rp}>
              {formatRupiah(rp)} = <b>{formatAngka(koin)} koin</b> → {hasil(rp, koin)}
            </li>
          );
        })}
      </ul>
      <small className="sk-sub">
        1 koin = {teksMeterBulat(perKoin)}. Donasi dihitung penuh (koin lurus), tidak ada yang hilang.
      </small>
      <BatasEfekDonasi />
    </div>
  );
}

/**
 * Merges the given fields into the challenge of the document handed to the callback. Each level is
 * copied on the way down, so the other rules and the other challenge fields stay, and the old
 * document is not changed in place.
 */
const ubahGo = (isi: Partial<TantanganGo>) =>
  ubahSetelanGame((d) => ({ ...d, aturan: { ...d.aturan, go: { ...d.aturan.go, ...isi } } }), 'tanjakan');

/** The challenge's word. One that joins a team waits in the field, and the challenge keeps its own. */
function InputKataGo({ d: { aturan, join } }: PropsKartu) {
  const { kata } = aturan.go;
  // The last text the host committed, kept whether it was accepted or not.
  const [diketik, aturDiketik] = useState('');
  function milikTim(teks: string): boolean {
    // Compares in tidied form. A word counts as a team's when the challenge cleaner would change
    // it, or when the comment reader finds a team in it under the current join words. Text that
    // tidies to nothing is not refused here and goes on to be written.
    const rapi = rapikanKataGo(teks);
    return rapi !== '' && (bersihkanTantanganGo({ kata: rapi }).kata !== rapi || timDariKomentar(rapi, join) !== '');
  }
  function selesai(teks: string) {
    // Remembered before the check, because a refused text is not written and would otherwise
    // vanish from the field. For an accepted one the field shows the stored word again.
    aturDiketik(teks);
    if (!milikTim(teks)) ubahGo({ kata: teks });
  }
  // Checked again on each render rather than stored. If the host later changes the join words so
  // that the refused text no longer names a team, the warning goes away and the field returns to
  // the saved word; the refused text is not written by that.
  const ditolak = milikTim(diketik);
  return (
    <span className="kt-kata">
      <InputTeks label="Kata tantangan" maxLength={20} value={ditolak ? diketik : kata} onCommit={selesai} />
      {ditolak && (
        <small role="alert">{`Itu kata gabung tim, belum dipakai. Tantangan tetap memakai "${kata}".`}</small>
      )}
    </span>
  );
}

export function KartuTantanganGo({ d }: PropsKartu) {
  const { aturan, papan } = d;
  const { go } = aturan;
  // Only picks the hint beside the buttons; it does not disable them.
  const adaJendela = pakaiKeadaan((keadaan) => statusJendelaGame(keadaan, 'tanjakan').ok);
  // The prize list offers one option per board rung, valued from 1, and a select hands back a
  // string, so it is turned into a number before it is written. Option keys are the coin prices,
  // which relies on no two rungs costing the same. Start is disabled while the challenge is off,
  // but cancel stays available. The automatic start switch is shown only in views that have the
  // challenge panel; hiding it leaves the saved choice as it was.
  return (
    <div className="kartu tj-kartu" data-uji="tantangan-go">
      <p className="tj-teks">
        Penonton mengetik "<b>{go.kata}</b>". Tiap komentar yang persis kata itu menambah 1 untuk timnya. Tim pertama
        yang mencapai <b>{formatAngka(go.target)}</b> komentar dalam <b>{go.detik} detik</b> mendapat aksi gratis{' '}
        <b>{kendaraan('maju', go.hadiah)}</b> / <b>{kendaraan('mundur', go.hadiah)}</b>. Waktu habis = tanpa pemenang.
      </p>
      <div>
        <BarisSetelan title="Tantangan nyala" note="Mati = tombol Mulai dan mulai otomatis tidak berjalan.">
          <Sakelar label="Tantangan GO nyala" on={go.on} onChange={(on) => ubahGo({ on })} />
        </BarisSetelan>
        <BarisSetelan title="Kata" note="Huruf kecil, persis (boleh tanda seru), bukan kata gabung tim. Bawaan: go.">
          <InputKataGo d={d} />
        </BarisSetelan>
        <BarisSetelan title="Target komentar" note="Jumlah komentar satu tim untuk menang (5..10.000).">
          <InputAngka
            label="Target komentar"
            {...batasIsian(RENTANG_TANTANGAN_GO.target)}
            step={5}
            value={go.target}
            onCommit={(target) => ubahGo({ target })}
          />
        </BarisSetelan>
        <BarisSetelan title="Waktu" note="Detik setelah hitung mundur 3-2-1 (10..300).">
          <InputAngka
            label="Waktu tantangan (detik)"
            {...batasIsian(RENTANG_TANTANGAN_GO.detik)}
            step={5}
            value={go.detik}
            onCommit={(detik) => ubahGo({ detik })}
          />
        </BarisSetelan>
        <BarisSetelan title="Hadiah" note="Aksi gratis untuk tim pemenang (tingkat 1..10).">
          <select
            className="input"
            aria-label="Hadiah tantangan"
            value={go.hadiah}
            onChange={({ target }) => ubahGo({ hadiah: Number(target.value) })}
          >
            {papan.koin.map((koin, i) => (
              <option key={koin} value={i + 1}>
                {formatAngka(koin)} koin · {pasangan(i + 1)}
              </option>
            ))}
          </select>
        </BarisSetelan>
        {adaPapanGo(aturan) && (
          <BarisSetelan title="Mulai otomatis tiap ronde" note="8 detik setelah ronde baru dimulai.">
            <Sakelar label="Mulai otomatis tiap ronde" on={go.otomatis} onChange={(otomatis) => ubahGo({ otomatis })} />
          </BarisSetelan>
        )}
      </div>
      <div className="jajar">
        <button type="button" className="btn utama" disabled={!go.on} onClick={() => void perintahTantanganGo('mulai')}>
          <Ikon name="play" size={16} /> Mulai tantangan
        </button>
        <button type="button" className="btn" onClick={() => void perintahTantanganGo('batal')}>
          Batalkan
        </button>
        <small className="sk-sub">
          {!adaPapanGo(aturan)
            ? 'Papan tantangan hanya tampil di 2.5D dan 2D. Di tampilan sekarang penonton tidak melihatnya.'
            : adaJendela
              ? 'Tanpa live: jendela game memutar contoh angka (tanpa hadiah).'
              : 'Tantangan berjalan di jendela game. Buka dulu jendelanya di PC.'}
        </small>
      </div>
    </div>
  );
}
