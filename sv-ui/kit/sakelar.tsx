/**
 * An on/off switch without state of its own: a click only reports the opposite of `on` to its
 * owner.
 */
export interface PropsSakelar {
  on: boolean;
  onChange: (on: boolean) => void;
  label: string;
  nonaktif?: boolean;
}

export const Sakelar = ({ on, onChange, label, nonaktif = false }: PropsSakelar) => (
  <button
    type="button"
    role="switch"
    className="sakelar"
    aria-checked={on}
    aria-label={label}
    disabled={nonaktif}
    onClick={() => onChange(!on)}
  />
);
