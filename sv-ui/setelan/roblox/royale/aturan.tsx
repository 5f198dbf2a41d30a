/*
 * Shows and edits the royale match rules, and keeps no copy of them in its own components. The
 * page reads the profile from the store, lays it over the defaults and hands the result to the
 * form. Each control writes its change through ubahAturanRoyale into the royale settings, and the
 * form shows it once the store delivers the new profile. One list of keys fixes which settings
 * belong to the page, and the reset at the bottom follows the same list.
 */
import './aturan.css';
import { pilihMedan } from '../../../../sv-game/shared/bersih/saring';
import {
  KUNCI_ZONA_ROYALE,
  type ProfilRoyaleBawaan,
  setelanRoyaleBawaan,
  ZONA_ROYALE,
} from '../../../../sv-game/shared/royale';
import { formatPersen } from '../../../inti/dasar/angka';
import { muatSetelanRoyale, ubahProfilRoyale, ubahSetelanRoyale } from '../../../inti/dokumen/setelan-royale';
import { pakaiKeadaan, tampilkanToast } from '../../../inti/toko';
import { pakaiTontonan } from '../../../inti/toko/simpanan';
import { InputAngka, Isian, KepalaHalaman, PemuatData, Sakelar, StatusSimpan, TombolYakin } from '../../../kit';
import { teksDurasi } from '../../../sambungan/live/teks-sesi';
import { BagianKartu } from '../../kartu';
import type { PropsGame } from '../../rute/halaman';
import { Baris, CipBanyak, Keterangan } from '../bagian';
import { ikat } from '../ikat';
import { ambilRoyaleRoblox } from './selaras';

/**
 * Sets the reach of the type, the defaults and the reset together. A key missing here cannot be
 * written through ubahAturanRoyale and survives a reset, as the gift tiers do. The const assertion
 * keeps the literal names, without which the Pick below could not be formed.
 */
const KUNCI_ATURAN_ROYALE = [
  ...['lobbySeconds', 'roundSeconds', 'resultSeconds', 'maxAlive', 'refillUntil', 'spawnPerSecond'],
  ...['zonePhases', 'zoneFinal', 'zoneDamage', 'bots', 'minPlayers', 'joinRoom', 'joinChat', 'giftJoin', 'arenas'],
] as const;

/**
 * Follows the key list, so a name that the default profile does not have fails to compile.
 */
type AturanRoyale = Pick<ProfilRoyaleBawaan['roblox']['royale'], (typeof KUNCI_ATURAN_ROYALE)[number]>;

const aturanBawaan = (): AturanRoyale => pilihMedan(setelanRoyaleBawaan().roblox.royale, ...KUNCI_ATURAN_ROYALE);
/**
 * Merges one level deep: settings that are not named stay as they are, but a list such as arenas
 * is replaced whole, so callers must pass the complete list.
 */
const ubahAturanRoyale = (isi: Partial<AturanRoyale>) => ubahSetelanRoyale((setelan) => Object.assign(setelan, isi));

/**
 * Shared by number boxes and sliders. The value and its limits are in the stored unit, so a share
 * is a fraction such as 0.5, not 50.
 */
interface PropsIsianRoyale {
  id: string;
  label: string;
  hint?: string;
  value: number;
  min: number;
  max: number;
  step?: number;
  onCommit: (nilai: number) => void;
}

/**
 * The id goes to both the wrapper and the input, which lets the label belong to its field. Limits,
 * step and the commit handler pass through to InputAngka untouched.
 */
const IsianAngka = ({ label, hint, ...isian }: PropsIsianRoyale & { int?: boolean; disabled?: boolean }) => (
  <Isian id={isian.id} label={label} hint={hint}>
    <InputAngka {...isian} />
  </Isian>
);

/** A share of the whole that `dari` names. */
function IsianBagian({ label, hint, dari, onCommit, ...geser }: PropsIsianRoyale & { dari: string }) {
  // Used twice, in the visible hint and as the slider's spoken value. Otherwise a screen reader
  // would announce a bare 0.5 instead of a percentage and what it is a share of.
  const teks = `${formatPersen(geser.value)} ${dari}`;
  // React fires onChange while the slider is being dragged, so onCommit runs for every step passed
  // and not just on release. Reading valueAsNumber keeps the stored value a number, where value
  // would give a string.
  return (
    <Isian id={geser.id} label={label} hint={`${teks} · ${hint}`}>
      <input
        {...geser}
        type="range"
        className="ry-geser"
        aria-valuetext={teks}
        onChange={({ target }) => onCommit(target.valueAsNumber)}
      />
    </Isian>
  );
}

function BarisSimpanRoyale() {
  const status = pakaiKeadaan(({ royaleSave }) => royaleSave);
  // Writes only the defaults of this page's keys, so other royale settings keep their values. The
  // toast appears at once and does not tell whether the save succeeded; the status beside the
  // button does that.
  function kembalikan() {
    ubahAturanRoyale(aturanBawaan());
    tampilkanToast('Halaman ini dikembalikan ke bawaan');
  }
  // The retry passes a change that alters nothing, so it adds no edit of its own to the profile.
  // The reset waits for a confirming click, because it overwrites every rule on the page.
  return (
    <div className="jajar">
      <StatusSimpan
        state={status}
        note="saat live, berlaku di ronde berikutnya"
        onRetry={() => ubahProfilRoyale(() => {})}
      />
      <TombolYakin
        class="btn kecil polos ujung"
        armedClass="bahaya"
        confirmText="Klik lagi untuk mengembalikan bawaan"
        onConfirm={kembalikan}
      >
        Kembalikan bawaan halaman ini
      </TombolYakin>
    </div>
  );
}

/**
 * Expects a complete set of rules: arenas is read without a check, so the caller has to fill the
 * gaps with defaults first.
 */
function IsiAturanRoyale({ aturan }: { aturan: AturanRoyale }) {
  const { angka: nilai, saklar, tulis } = ikat(aturan, ubahAturanRoyale);
  // Adds an id built from the key, such as ry-lobbySeconds, to the value and handler that ikat
  // supplies. Being derived from the key, it stays unique as long as each key has one field.
  const angka = (kunci: Parameters<typeof nilai>[0]) => ({ id: `ry-${kunci}`, ...nilai(kunci) });
  // Goes through the known areas and not the stored list. Unknown ids therefore drop out,
  // duplicates count once, and the order is fixed: stored b, a, x with a and b known gives a, b.
  const dipakai = KUNCI_ZONA_ROYALE.filter((id) => aturan.arenas.includes(id));
  // The two sliders work on fractions: refillUntil moves from 0 to 1 in steps of 0.05, and
  // zoneFinal from 0.03 to 0.6, which is 3 to 60 percent. Damage turns int off because its step of
  // 0.5 needs values such as 1.5. With bots off, the minimum player field is disabled but its
  // number is kept, so it is there again when bots return.
  return (
    <>
      <BagianKartu ikon="clock" judul="Waktu & jumlah NPC">
        <div className="ry-isian">
          <IsianAngka
            label="Lama lobi (detik)"
            hint="Waktu penonton bergabung sebelum ronde mulai"
            min={5}
            max={300}
            step={5}
            {...angka('lobbySeconds')}
          />
          <IsianAngka
            label="Lama ronde (detik)"
            hint={`${teksDurasi(aturan.roundSeconds)} · yang masih hidup saat waktu habis menang`}
            min={60}
            max={3600}
            step={30}
            {...angka('roundSeconds')}
          />
          <IsianAngka
            label="Layar hasil (detik)"
            hint="Lama papan hasil sebelum lobi berikutnya"
            min={5}
            max={120}
            {...angka('resultSeconds')}
          />
          <IsianAngka
            label="NPC hidup bersamaan (maks)"
            hint="60 disarankan. Sisanya antre & terjun menggantikan yang tumbang"
            min={4}
            max={150}
            step={5}
            {...angka('maxAlive')}
          />
          <IsianAngka
            label="NPC muncul per detik"
            hint="Bertahap supaya game tidak tersendat"
            min={1}
            max={30}
            {...angka('spawnPerSecond')}
          />
          <IsianBagian
            label="Penonton antre masih terjun sampai"
            dari="ronde"
            hint="setelahnya menunggu ronde berikutnya (kecuali lewat gift)"
            min={0}
            max={1}
            step={0.05}
            {...angka('refillUntil')}
          />
        </div>
      </BagianKartu>
      <div className="ry-kolom">
        <div className="sk-halaman">
          <BagianKartu ikon="users" judul="Cara penonton ikut (gratis)">
            <div>
              <Baris judul='Komentar "ikut"' ket="Penonton cukup mengetik ikut, join, atau main di kolom komentar">
                <Sakelar label='Ikut lewat komentar "ikut"' {...saklar('joinChat')} />
              </Baris>
              <Baris
                judul="Masuk live"
                ket="Setiap penonton yang masuk (juga yang like, follow, share) langsung dapat NPC"
              >
                <Sakelar label="Ikut otomatis saat masuk live" {...saklar('joinRoom')} />
              </Baris>
              <Baris
                judul="Kirim gift langsung ikut"
                ket="Pengirim gift yang belum ikut langsung terjun, sampai zona fase terakhir"
              >
                <Sakelar label="Ikut otomatis saat kirim gift" {...saklar('giftJoin')} />
              </Baris>
            </div>
          </BagianKartu>
          <BagianKartu ikon="permainan" judul="Bot pengisi">
            <Baris
              judul="Isi dengan bot"
              ket="NPC BOT mengisi sampai jumlah pemain minimal. Bot tidak masuk papan juara."
            >
              <Sakelar label="Isi dengan bot" {...saklar('bots')} />
            </Baris>
            <IsianAngka
              label="Jumlah pemain minimal"
              hint={aturan.bots ? 'Kurang dari ini, sisanya diisi bot' : 'Berlaku kalau bot dinyalakan'}
              disabled={!aturan.bots}
              min={0}
              max={150}
              {...angka('minPlayers')}
            />
          </BagianKartu>
        </div>
        <div className="sk-halaman">
          <BagianKartu ikon="shield" judul="Zona aman" kanan={<small className="redup">Menyusut bertahap</small>}>
            <IsianAngka label="Jumlah fase zona" min={1} max={10} {...angka('zonePhases')} />
            <IsianBagian
              label="Zona terakhir"
              dari="arena"
              hint="makin besar, makin banyak pemenang"
              min={0.03}
              max={0.6}
              step={0.01}
              {...angka('zoneFinal')}
            />
            <IsianAngka
              label="Kerusakan di luar zona (darah/detik)"
              hint="Fase pertama; berlipat dua tiap fase"
              int={false}
              min={0}
              max={50}
              step={0.5}
              {...angka('zoneDamage')}
            />
          </BagianKartu>
          <BagianKartu
            ikon="flag"
            judul="Area pendaratan"
            kanan={<small className="redup">{`${dipakai.length} dari ${KUNCI_ZONA_ROYALE.length} dipakai`}</small>}
          >
            <CipBanyak
              label="Area pendaratan"
              pilihan={KUNCI_ZONA_ROYALE.map((id) => [id, ZONA_ROYALE[id].label])}
              nyala={dipakai}
              teksMinimal="Pilih minimal satu area pendaratan"
              onUbah={(arenas) => tulis({ arenas })}
            />
            <Keterangan teks="Tiap ronde pindah ke area berikutnya, berurutan." />
          </BagianKartu>
        </div>
      </div>
      <BarisSimpanRoyale />
    </>
  );
}

export function HalamanAturanRoyale({ game }: PropsGame) {
  pakaiTontonan('game/royale');
  // Both are needed to tell a profile that has not arrived yet from one that failed to load.
  const { royale, royaleError } = pakaiKeadaan(({ royale, royaleError }) => ({ royale, royaleError }));
  // A load error is passed on only while there is no profile, so a failed reload does not replace
  // a form that can still be used. Defaults are spread first and stored values second: a profile
  // holding only lobbySeconds 45 keeps 45 and takes the rest from the defaults. If the stored part
  // is null, spreading it adds nothing.
  return (
    <div className="sk-halaman rb-halaman">
      <KepalaHalaman
        crumb={`${game.name} › Aturan main`}
        title="Aturan main"
        sub={royale && 'Atur lama ronde, cara penonton ikut, zona aman, dan tempat mendarat.'}
      />
      <PemuatData
        data={royale}
        error={royale ? '' : royaleError}
        onRetry={muatSetelanRoyale}
        what={`pengaturan ${game.name}`}
      >
        {() => <IsiAturanRoyale aturan={{ ...aturanBawaan(), ...ambilRoyaleRoblox({ royale }) }} />}
      </PemuatData>
    </div>
  );
}
