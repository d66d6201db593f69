#pragma once
#include "avatar/editor/AvatarCustomizationCommand.h"
#include "net/records/PlayerInfoData.h"
#include "player/ShowProfileDeepLink.h"

class ProfileRelations;
class ProfileStatsPanel;
class ProfileTabs;
struct Player;
enum class InAppSubPanel;

// Shows a player's profile: the signed-in player's with ways to edit it, or another player's with friend and club
// actions.
//   const auto profile = co_await Call(ShowProfileCommand::Create(this, friendData->userId));
class ShowProfileCommand final : public TypedBaseCommand<ShowProfileCommand> {
 public:
  using Category = ShowProfileDeepLink::Category;
  enum class CommandResult { None, ZazUraz, CountryClub };  // the screen that an editor leads to

  static Ref<ShowProfileCommand> Create(BaseCommand* parent, std::int32_t csUserId);
  static Ref<ShowProfileCommand> Create(BaseCommand* parent, const std::string& userId);
  static Ref<ShowProfileCommand> Create(BaseCommand* parent, const std::shared_ptr<Player>& player,
                                        Category category = Category::None);

  // Options, set before the command runs
  bool allowSellingEquipment = false;  // on the signed-in player's own profile
  bool allowAutoEquip = false;         // item details allow editing the equipment
  bool showResumeTimer = false;        // a live game behind the profile resumes after a while
  bool isCCRequest = false;            // opened from the invitations of a club
  bool followsResult = true;           // opens the screen in `result`; otherwise the caller does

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
  void ShowPanels(bool isShown);  // false while another screen replaces the panels
  void UpdateParts();             // pauses apparel and tutorial while hidden
  Routine ShowCategory();
  Routine ResumeTimer();
  Routine ClickLoop();
  Routine HandleClick(Ref<GameObject> clicked);

  // Editors, shown instead of the profile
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
  std::optional<PlayerInfoData> playerInfoData;  // set if the profile was opened by `csUserId`
  std::shared_ptr<Player> player;
  Category category = Category::None;
  Ref<ProfileStatsPanel> profilePanel;
  Ref<ProfileRelations> relations;
  Ref<ProfileTabs> tabs;
  Ref<BaseCommand> activeFteCommand;
  bool purchaseFlowUp = false, isReplaced = false;
};
