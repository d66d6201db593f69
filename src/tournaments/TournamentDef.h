#pragma once
#include <string>

// A tournament as it is presented.
struct TournamentDef {
  std::string assetUrl, mobileInGameSponsor, dialogSponsor;  // the sponsors' pictures may be missing
};
