#pragma once

// What happens if a file can't be downloaded
enum class Importance {
  Needed,      // the player is asked to retry until the download succeeds
  Declinable,  // the player may also go on without it
  // Skipped without asking. Offline, the download waits in the background, or asks the player if `FilesAwaited` exists.
  Decoration
};
