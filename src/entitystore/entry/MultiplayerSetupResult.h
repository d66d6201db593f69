#pragma once

// How a way into this lobby ended.
enum class MultiplayerSetupResult { Invalid = -1, PlayGame };  // the session has a game to be played
