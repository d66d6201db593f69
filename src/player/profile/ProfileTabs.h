#pragma once
#include <memory>

#include "engine/object/Component.h"
#include "player/profile/ProfileStatsPanel.h"

class ApparelProfileCommand;
class BaseCommand;
struct Item;
struct ItemWrapper;
struct Player;

// The lists beside a player's card: the bag, apparel, statistics, rounds and awards. Each is fetched when it is first
// looked at.
class ProfileTabs final : public Component {
 public:
  void Init(BaseCommand* ofProfile, ProfileStatsPanel* panel, const std::shared_ptr<Player>& shown);
  Routine ShowFirst();
  Routine HandleClick(Ref<GameObject> clicked);  // nothing happens for what is none of theirs
  Routine GetPlayerInventory();                  // into the list of the bag, also when that has changed
  void CloseApparel();

  bool allowAutoEquip = false;                       // the page of an item leads on to the equipment
  Ref<ApparelProfileCommand> apparelProfileCommand;  // while its tab is chosen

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
  RoutineOf<std::shared_ptr<ItemWrapper>> FetchDetails(std::shared_ptr<const Item> item);  // absent: it failed
  void LogViewSpec() const;

  Weak<BaseCommand> profile;
  Weak<ProfileStatsPanel> profilePanel;
  std::shared_ptr<Player> player;
  Tab shownTab = Tab::None;
};
