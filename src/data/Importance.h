#pragma once

// What becomes of a downloaded file that doesn't come.
enum class Importance {
  Needed,      // the player is asked to try again until it is there
  Declinable,  // the player may also go on without it
  Decoration   // left out without a question. Without a line it is waited for, but by no player (`FilesAwaited`).
};
