#pragma once
#include "engine/ui/scrolling/CenterOnChild.h"
#include "events/coins/DivisionProgress.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class RoomDotEntry;
class RoomSelectEntry;
class RoomSelectEntryBase;
class SponsorStrip;

// The coin rooms side by side, the player's division in the league, and their sponsor.
class RoomSelectPanel final : public BasePanel {
 public:
  RoomSelectPanel();
  ~RoomSelectPanel() override;

  Event<void(RoomSelectEntryBase*)> OnPlayerSelection;  // a tile was tapped

  // `shootoutsEntry` may be null; otherwise its tile comes first.
  void Init(const std::vector<RiskPool>& pools, RoomSelectEntryBase* shootoutsEntry);
  Ref<ClickListener> CreateClickListener() const;
  void CenterObject();  // scrolls to the room that was played last
  void ShowDivision();  // updates the player's division in the league
  void InitSponsor();
  bool IsOpen(const RiskPool& pool) const;  // the player may enter it

  // For tours that guide the player to one room.
  void CenterOnFteRoom(const RiskPool& pool);
  void LockNonFteRooms(const RiskPool& pool);
  void DisableFteRoom(const RiskPool& pool, bool disable);
  GameObject* FTEReference(const RiskPool& pool) const;  // null without a tile

  Part<Button> buttonLeaderboard{this, "buttonLeaderboard"};
  Part<SponsorStrip> sponsorStrip{this, "sponsorStrip"};
  Part<GameObject> fteSponsorReminder{this, "fteSponsorReminder"};

 private:
  void AddEntry(RoomSelectEntryBase* entry, bool isVisible);
  void OnEntryClick(RoomSelectEntryBase* entry);
  void RefreshDots();
  RoomSelectEntry* FindRoom(const RiskPool& pool) const;

  Part<DivisionProgress> division{this, "division"};
  Part<Button> buttonBack{this, "buttonBack", Optional};  // the header has one, too

  Part<GameObject> roomGrid{this, "roomGrid"};
  Part<GameObject> dotGrid{this, "dotGrid"};
  Part<RoomSelectEntry> roomEntryPrefab{this, "roomEntryPrefab"};
  Part<RoomDotEntry> roomDotEntryPrefab{this, "roomDotEntryPrefab"};

  Ref<CenterOnChild> centerOnChild;
  int m_EntryIndex = 0;
  std::vector<Ref<RoomSelectEntryBase>> entries;  // only the visible ones, from left to right
  std::vector<Ref<RoomSelectEntry>> rooms;        // all, in the server's order
};

Ref<RoomSelectPanel> CreateRoomSelectPanel();
