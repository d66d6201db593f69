/*
 * Reads the course, the inviting user and the earlier game from an escaped JSON object. The text
 * is unescaped before it is parsed, and unknown keys are ignored.
 */
#include "multiplayer/MpGameIdentifier.h"

#include "engine/data/Json.h"
#include "engine/web/WebForm.h"

MpGameIdentifier MpGameIdentifier::CreateFromDataString(std::string_view data) {
  MpGameIdentifier game;
  const auto members = ReadJsonObject(UnescapeUrl(data));
  if (!members) return game;
  for (const auto& [key, value] : *members) {
    if (key == "cid") game.courseId = value;
    if (key == "uid") game.userId = value;
    if (key == "rematch_gid") game.rematchGameID = value;
  }
  return game;
}
