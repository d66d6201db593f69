#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/data/TimeSpan.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "play/game/holeinfo/TeeDistanceEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class HoleInfoEntry;
class ShootoutsHoleInfoEntry;
struct GameSession;

// The hole being played: its picture and maps, what to know about it, and how long it is from each tee.
class HoleInfoPanel final : public BasePanel {
 public:
  HoleInfoPanel();
  ~HoleInfoPanel() override;

  static std::vector<std::string> PictureUrls();  // picture, map and green map; empty if the hole has none

  void Init(bool inGameActivation);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(continueButton); }
  void ShowTimer(const std::string& header);
  void SetTimeLeft(TimeSpan left);

 private:
  void CreateDistances(const GameSession& game);
  void ShowHoleRows(const GameSession& game);
  void ShowPlaceInRound(const GameSession& game);
  void LoadPictures();

  Part<Label> courseNameLabel{this, "courseNameLabel"};
  Part<Label> holdDescriptionLabel{this, "holdDescriptionLabel"};
  PartList<HoleInfoEntry> holeInfoEntries{this, "holeInfoEntries"};
  Part<ShootoutsHoleInfoEntry> shootoutsHoleInfoEntry{this, "shootoutsHoleInfoEntry"};
  Part<Label> placeInRound{this, "placeInRound"};  // the hole's number in the round, if it differs from the course's
  Part<GameObject> sotwIcon{this, "sotwIcon"};
  Part<TeeDistanceEntry> teeDistanceEntryTemplate{this, "teeDistanceEntryTemplate"};
  Part<GameObject> teeDistanceContainer{this, "teeDistanceContainer"};
  Part<GameObject> shootoutsTeeDistanceContainer{this, "shootoutsTeeDistanceContainer"};

  Part<GUIStreamedTexture> courseImage{this, "courseImage"};
  Part<GUIStreamedTexture> courseMap{this, "courseMap"};
  Part<GUIStreamedTexture> courseGreen{this, "courseGreen"};
  Part<GUIStreamedTexture> courseLogo{this, "courseLogo"};

  Part<Toggle> checkBox{this, "checkBox"};
  Part<Button> continueButton{this, "continueButton"};
  Part<GameObject> continueLabel{this, "continueLabel"};
  Part<GameObject> closeLabel{this, "closeLabel"};
  Part<GameObject> timerObject{this, "timerObject"};
  Part<Label> timerLabel{this, "timerLabel"};
  Part<Label> timerHeaderLabel{this, "timerHeaderLabel"};
  Value<bool> orderByDescending{this, "orderByDescending", true};
};

Ref<HoleInfoPanel> CreateHoleInfoPanel();
