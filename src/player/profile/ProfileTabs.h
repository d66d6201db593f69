#pragma once
#include <memory>

#include "engine/object/Component.h"
#include "player/profile/ProfileStatsPanel.h"

class ApparelProfileCommand;
class BaseCommand;
struct Item;
struct ItemWrapper;
struct Player;

// The lists beside a player's card: the bag, apparel, statistics, rounds and awards. Each list is fetched when its tab
// is first opened.
class ProfileTabs final : public Component {
 public:
  void Init(BaseCommand* ofProfile, ProfileStatsPanel* panel, const std::shared_ptr<Player>& shown);
  Routine ShowFirst();
  Routine HandleClick(Ref<GameObject> clicked);  // ignores buttons outside the lists
  Routine GetPlayerInventory();                  // fills or refreshes the equipment list
  void CloseApparel();

  bool allowAutoEquip = false;                       // item details allow editing the equipment
  Ref<ApparelProfileCommand> apparelProfileCommand;  // null unless the apparel tab is open

 private:
  using Tab = ProfileStatsPanel::Tab;

  bool IsOwn() const;
  void Show(Tab tab, bool isLoaded);
  Routine LoadEquipment();
  Routine GetSetOfTheWeek();
  Routine SwitchToApparel();
  Routine LoadStats();
  Routine LoadHistory();
  Routine LoadBadges();
  void LogCareerAwards() const;

  Routine LoadProfileStatsEquipment(Ref<GameObject> clicked);
  RoutineOf<std::shared_ptr<ItemWrapper>> FetchDetails(std::shared_ptr<const Item> item);  // null after a failure
  void LogViewSpec() const;

  Weak<BaseCommand> profile;
  Weak<ProfileStatsPanel> profilePanel;
  std::shared_ptr<Player> player;
  Tab shownTab = Tab::None;
};
