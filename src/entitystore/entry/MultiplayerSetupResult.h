#pragma once

// The result of the commands that open this lobby.
enum class MultiplayerSetupResult { Invalid = -1, PlayGame };  // the session has a game to be played
