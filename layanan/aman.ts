/**
 * Wraps what a socket or a timer calls. An error that left it would end the process, and every live with it.
 */
export const aman =
  <A extends unknown[], H>(kerja: (...argumen: A) => H) =>
  (...argumen: A): H | undefined => {
    try {
      return kerja(...argumen);
    } catch (galat) {
      console.error(galat);
    }
  };
