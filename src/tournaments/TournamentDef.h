#pragma once
#include <string>

class XmlFields;

// Pictures for a tournament and its sponsors.
struct TournamentDef {
  static constexpr const char* XmlName = "tournament";

  std::string assetUrl, mobileInGameSponsor, dialogSponsor;  // the sponsors' pictures may be missing
  std::string inGameSponsor, replaySponsor, loaderPanel;
  float loaderAdDuration = 0;
  void Fields(XmlFields& f);
};
