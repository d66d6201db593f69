#pragma once
#include "avatar/editor/AvatarCustomizationCommand.h"
#include "net/records/PlayerInfoData.h"
#include "player/ShowProfileDeepLink.h"

class ProfileRelations;
class ProfileStatsPanel;
class ProfileTabs;
struct Player;
enum class InAppSubPanel;

// A player's profile: the own one, with the ways to change it, or another one's, with what friends and clubs offer.
//   const auto profile = co_await Call(ShowProfileCommand::Create(this, friendData->userId));
class ShowProfileCommand final : public TypedBaseCommand<ShowProfileCommand> {
 public:
  using Category = ShowProfileDeepLink::Category;
  enum class CommandResult { None, ZazUraz, CountryClub };  // where an editor leads on to

  static Ref<ShowProfileCommand> Create(BaseCommand* parent, std::int32_t csUserId);
  static Ref<ShowProfileCommand> Create(BaseCommand* parent, const std::string& userId);
  static Ref<ShowProfileCommand> Create(BaseCommand* parent, const std::shared_ptr<Player>& player,
                                        Category category = Category::None);

  // For the creator to choose
  bool allowSellingEquipment = false;  // the player's own
  bool allowAutoEquip = false;         // the page of an item leads on to the equipment
  bool showResumeTimer = false;        // opened during a live game, which goes on after a while
  bool isCCRequest = false;            // opened from the invitations of a club
  bool followsResult = true;           // otherwise its creator leads on from there

  CommandResult result = CommandResult::None;

 private:
  Routine RunInternal() override;
  void FollowResult() const;
  void OnSuspend() override { UpdateParts(); }
  void OnResume() override { UpdateParts(); }

  bool IsOwn() const;
  Routine LoadPlayerData();
  void AskForCustomImages();
  void CreateHandle();
  void OnBackButton();
  Routine OpenPurchaseFlow(InAppSubPanel page);
  Routine GetCredits();
  Routine GetCoins();
  void SetPanel();
  void ShowPanels(bool isShown);  // not while another screen is in their place
  void UpdateParts();             // what goes on only in sight
  Routine ShowCategory();
  Routine ResumeTimer();
  Routine ClickLoop();
  Routine HandleClick(Ref<GameObject> clicked);

  // What changes the player: other screens, in place of this one
  Routine UploadProfilePhoto();
  Routine EditEquipment();
  Routine EditApparel() { return EditApparelAndAvatar(AvatarCustomizationCommand::StartUpView::Apparel); }
  Routine EditAvatar() { return EditApparelAndAvatar(AvatarCustomizationCommand::StartUpView::Avatar); }
  Routine EditApparelAndAvatar(AvatarCustomizationCommand::StartUpView view);
  Routine SellClubs();
  void CheckForFTE();
  void EndFte();

  std::int32_t csUserId = 0;
  std::string userId;
  std::optional<PlayerInfoData> playerInfoData;  // when only the number was known
  std::shared_ptr<Player> player;
  Category category = Category::None;
  Ref<ProfileStatsPanel> profilePanel;
  Ref<ProfileRelations> relations;
  Ref<ProfileTabs> tabs;
  Ref<BaseCommand> activeFteCommand;
  bool purchaseFlowUp = false, isReplaced = false;
};
