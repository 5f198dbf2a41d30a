/*
 * Draws the cards about donations: a form for the account's rules, a table of sample amounts in
 * one game's coins, and a warning on donation details on screen. The cards keep no state of their
 * own. They show the `set` that the parent hands in, and the form writes a change straight to the
 * stored document through ubahSetelanDonasi, one key at a time.
 */
import './donasi.css';
import type { ReactNode } from 'react';
import { koinDonasi } from '../../../sv-game/shared/aturan/papan-gift';
import { adalahRekam, keRekam } from '../../../sv-game/shared/bersih/saring';
import { formatAngka, formatRupiah, teksInfoDonasiDiLayar } from '../../inti/dasar/angka';
import { pakaiKeadaan } from '../../inti/toko';
import { BarisSetelan, Catatan, InputAngka, Isian, Kartu, Sakelar } from '../../kit';
import { pilihSapaan } from '../../teks/sapaan';
import { RENTANG_DONASI_RP, RENTANG_MAKS_JALAN, type SetelanDonasi, ubahSetelanDonasi } from './setelan';

/**
 * Amounts for the table, which adds the account's own minimum to them.
 */
const CONTOH_DONASI_RP = [2000, 5000, 10_000, 25_000, 50_000, 100_000, 1_000_000];

/**
 * `title` replaces the numbered default, for a place where the cards are not steps in a row.
 */
interface PropsKartuDonasi {
  set: SetelanDonasi;
  title?: string;
}

/** Says so when the overlay would not show the alert that is switched on here. */
function PeringatanWidgetAlert({ widget }: { widget: object }) {
  // When `events` is undefined the widget's own keys are read as the events, so { on, donasi }
  // works as well as { on, events: { donasi } }.
  const { on, events = widget } = keRekam(widget);
  // Both are needed: a widget that is on but leaves donations out still warns, with a text of its
  // own.
  if (on && keRekam(events).donasi) return null;
  return (
    <Catatan tone="warn">
      {on ? 'Widget Alert belum memunculkan donasi' : 'Widget Alert sedang mati'}, jadi alert donasi belum terlihat di
      overlay.
    </Catatan>
  );
}

/**
 * The row for the alert needs a widget record in the look, and the warning under it also needs
 * `set.alert`, since a streamer who switched the alert off expects none. The range constants
 * spread into the number fields are the ones bersihkanSetelanDonasi cuts to, so a change of a
 * bound reaches both.
 */
export function KartuAturanDonasi(props: PropsKartuDonasi & { extra?: string }) {
  const { set, title = '3. Aturan donasi', extra = 'Tersimpan otomatis' } = props;
  const maks = `${formatAngka(set.maksJalan)}×`;
  // Only an overlay with that widget shows alerts.
  const widget = pakaiKeadaan(({ look }) => keRekam(look?.widgets).alert);
  // Limited to keys that hold a boolean, so one key both feeds the switch and is written back.
  // `label` is the title unless given, as for the filter, where "&" is spelled out.
  const saklar = (kunci: 'alert' | 'tts' | 'filter', judul: string, note: string, label = judul) => (
    <BarisSetelan title={judul} note={note}>
      <Sakelar label={label} on={set[kunci]} onChange={(on) => ubahSetelanDonasi(kunci, on)} />
    </BarisSetelan>
  );
  return (
    <Kartu title={title} extra={extra} class="dn-kartu">
      <Isian
        id="dnMin"
        label="Minimal donasi untuk efek (Rp)"
        hint={`Sekarang ${formatRupiah(set.minEffectRp)}. Di bawah ini donasi hanya dibacakan, tanpa efek.`}
      >
        <InputAngka
          id="dnMin"
          depan="Rp"
          {...RENTANG_DONASI_RP}
          value={set.minEffectRp}
          onCommit={(rp) => ubahSetelanDonasi('minEffectRp', rp)}
        />
      </Isian>
      <Isian
        id="dnMaks"
        label="Batas jalan aksi per donasi"
        hint={`Sekarang ${maks}. Satu donasi paling banyak menjalankan aksi berpemicu donasi sebanyak ini, mis. Rp100.000 ke aksi Rp100 = 1.000× dibatasi jadi ${maks}. Juga berlaku untuk #kode di game Sorvani (kelebihan nominalnya lewat Tangga gift).`}
      >
        <InputAngka
          id="dnMaks"
          belakang="×"
          {...RENTANG_MAKS_JALAN}
          value={set.maksJalan}
          onCommit={(n) => ubahSetelanDonasi('maksJalan', n)}
        />
      </Isian>
      <small className="sk-sub">
        Donasi dalam mata uang lain (mis. USD, MYR, SGD) dikonversi ke rupiah dengan kurs harian sebelum dihitung.
      </small>
      <div>
        {adalahRekam(widget) && (
          <>
            {saklar('alert', 'Tampilkan alert donasi', 'Nama donatur dan pesannya muncul di overlay')}
            {set.alert && <PeringatanWidgetAlert widget={widget} />}
          </>
        )}
        {saklar(
          'tts',
          'Bacakan pesan donasi',
          `Dibacakan: "{nama} donasi {rupiah}. {komentar}", di live dari HP tanpa nominal. Suaranya diatur per game di ${pilihSapaan('aplikasi HP', 'Lainnya')} › Suara bacaan.`,
        )}
        {saklar(
          'filter',
          'Saring kata kasar & link',
          'Kata kasar disamarkan dan link diganti [tautan] di bacaan',
          'Saring kata kasar dan link',
        )}
      </div>
    </Kartu>
  );
}

/** In the coins of one game, which has a rate of its own. */
export function KartuDonasiJadiKoin(props: PropsKartuDonasi & { rpKoin: number }) {
  const { set, rpKoin, title = '2. Donasi jadi koin' } = props;
  const { minEffectRp } = set;
  // The Set drops a minimum that is already a sample, which also keeps the amounts unique as row
  // keys. The comparator is needed because a plain sort compares as text and would put 10000
  // before 2000. With a minimum of 7500 the rows run 2000, 5000, 7500, 10000 and so on, and the
  // first two are dimmed as read only. At Rp100 a coin, the row of Rp25.000 says 250 coins.
  const contoh = [...new Set([...CONTOH_DONASI_RP, minEffectRp])].sort((a, b) => a - b);
  return (
    <Kartu title={title} extra="Sama seperti gift TikTok" class="dn-kartu">
      <span className="pil-status">Setiap {formatRupiah(rpKoin)} donasi dihitung seperti gift 1 koin</span>
      <table className="dn-tabel">
        <thead>
          <tr>
            <th>Donasi</th>
            <th>Dihitung seperti</th>
          </tr>
        </thead>
        <tbody>
          {contoh.map((rp) => (
            <tr key={rp} className={rp < minEffectRp ? 'redup' : undefined}>
              <td>{formatRupiah(rp)}</td>
              <td>
                {rp < minEffectRp
                  ? 'Bacaan saja (di bawah minimal efek)'
                  : `Gift ${formatAngka(koinDonasi(rp, rpKoin))} koin`}
              </td>
            </tr>
          ))}
        </tbody>
      </table>
      <ul className="dn-daftar">
        <li>Di bawah {formatRupiah(minEffectRp)}: hanya bacaan.</li>
        <li>Bacaan di PC menyebut nominal aslinya.</li>
        <li>Live game luar: donasi menjalankan aksi berpemicu Donasi.</li>
        <li>Di luar live: donasi tanpa efek.</li>
      </ul>
      <small className="sk-sub">Donasi juga bisa menjalankan aksi (HP, PC, OBS, suara).</small>
    </Kartu>
  );
}

/**
 * Shows unless `on` is false, in which case `&&` gives false and React draws nothing. Children
 * follow the fixed text after a space.
 */
export const PeringatanInfoDonasi = ({ on = true, children }: { on?: boolean; children?: ReactNode }) =>
  on && (
    <Catatan tone="warn">
      {teksInfoDonasiDiLayar}
      {children ? <> {children}</> : null}
    </Catatan>
  );
