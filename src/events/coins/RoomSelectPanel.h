#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "events/coins/DivisionProgress.h"
#include "events/coins/RoomSelectEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/TimerLabel.h"

// The coin rooms side by side, the player's division in the league, and their sponsor.
class RoomSelectPanel final : public BasePanel {
 public:
  Event<void(RoomSelectEntryBase*)> OnPlayerSelection;  // a tile was tapped

  // The card of the shootouts comes first, when there is one.
  void Init(const std::vector<RiskPool>& pools, RoomSelectEntryBase* shootoutsEntry);
  Ref<ClickListener> CreateClickListener() const;
  void CenterObject();  // the room that was played last
  void InitSponsor();
  bool IsOpen(const RiskPool& pool) const;  // the player may enter it

  // For tours, which lead to one room.
  void CenterOnFteRoom(const RiskPool& pool);
  void LockNonFteRooms(const RiskPool& pool);
  void DisableFteRoom(const RiskPool& pool, bool disable);
  GameObject* FTEReference(const RiskPool& pool) const;  // none without a tile

  Part<Button> buttonLeaderboard{this, "buttonLeaderboard"};
  Part<GameObject> fteBlur{this, "fteBlur"};
  Part<GameObject> fteSponsorReminder{this, "fteSponsorReminder"};

 private:
  void AddEntry(RoomSelectEntryBase* entry, bool isVisible);
  void OnEntryClick(RoomSelectEntryBase* entry);
  void RefreshDots();
  void StartSponsorTimer(const std::optional<DateTime>& end);
  RoomSelectEntry* FindRoom(const RiskPool& pool) const;

  Part<DivisionProgress> division{this, "division"};
  Part<Button> buttonBack{this, "buttonBack", Optional};  // the header has one, too
  Part<Button> buttonSponsorActivate{this, "buttonSponsorActivate"};
  Part<Button> buttonNextSponsor{this, "buttonNextSponsor"};
  Part<Button> buttonActiveSponsor{this, "buttonActiveSponsor"};
  Part<GUIStreamedTexture> sponsorLogo{this, "sponsorLogo"};
  Part<GameObject> timerParent{this, "timerParent"};
  Part<TimerLabel> timerLabel{this, "timerLabel"};
  Part<TimerLabel> nextTimerLabel{this, "nextTimerLabel"};

  Part<GameObject> roomGrid{this, "roomGrid"};
  Part<GameObject> dotGrid{this, "dotGrid"};
  Part<RoomSelectEntry> roomEntryPrefab{this, "roomEntryPrefab"};
  Part<RoomDotEntry> roomDotEntryPrefab{this, "roomDotEntryPrefab"};

  Ref<CenterOnChild> centerOnChild;
  int m_EntryIndex = 0;
  std::vector<Ref<RoomSelectEntryBase>> entries;  // that can be seen, from left to right
  std::vector<Ref<RoomSelectEntry>> rooms;        // all, in the server's order
};

Ref<RoomSelectPanel> CreateRoomSelectPanel();
