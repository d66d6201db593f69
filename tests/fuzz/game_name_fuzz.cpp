#include <cstdlib>

#include "multiplayer/match/identifier/MpGameIdentifier.h"

// Names that other clients give to their games. If a name can be parsed, this client must also be able to parse it
// after writing it.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const std::string_view text(data, size);
  MpGameIdentifier::CreateFromDataString(text).EncodeDataString();
  const auto game = MpGameIdentifier::CreateFromNameString(text);
  if (!game) return 0;
  game->EncodeSearchString();
  const std::string name = game->EncodeNameString();
  const auto again = MpGameIdentifier::CreateFromNameString(std::string_view(name).substr(6));
  if (!again || again->courseId != game->courseId || again->holeGroup != game->holeGroup) std::abort();
  return 0;
}
