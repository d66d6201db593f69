#pragma once
#include <string>

class XmlFields;

// A tournament as it is presented.
struct TournamentDef {
  static constexpr const char* XmlName = "tournament";

  std::string assetUrl, mobileInGameSponsor, dialogSponsor;  // the sponsors' pictures may be missing
  std::string inGameSponsor, replaySponsor, loaderPanel;
  float loaderAdDuration = 0;
  void Fields(XmlFields& f);
};
