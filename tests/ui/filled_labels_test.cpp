/*
 * Opens panels in four languages and fails when a label has to cut its text. Fillings lists
 * panels, label fields and the texts that code puts there; the first test opens each panel, lets
 * Show find and activate the labels, sets the texts one by one and asks each label whether it is
 * cut. The second test does the same for column titles while their sort arrows are visible. The
 * language must be set before Fillings runs, since the texts are looked up while the list is
 * built.
 */
#include <gmock/gmock.h>

#include "clubs/ClubTitles.h"
#include "core/strings/EnumConverter.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/terms/GreenSpeed.h"
#include "core/terms/SwingType.h"
#include "core/terms/TournamentEnums.h"
#include "core/text/DateTimeHelper.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/object/World.h"
#include "engine/ui/Label.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "engine/ui/templates/PanelCheck.h"
#include "engine/ui/templates/TemplateNode.h"
#include "multiplayer/settings/GameModeTexts.h"
#include "play/texts/PanelLogicPlay.h"
#include "state/game/rules/GameSetup.h"
#include "state/game/rules/HoleScoreLogic.h"
#include "state/player/PlayerEnums.h"
#include "ui/PanelFactory.h"

// The panel catalogue tests labels with sample texts only. Here, labels that code fills have their longest texts.
namespace {
using Texts = std::vector<std::string>;
const std::string player = "Wolfram_Wagemann";  // no name is longer

// Calls text once for each value and keeps the order. A function passed by name, such as
// ClubTitles::NameFor, must not be overloaded and must accept a single argument, because its type
// is deduced here and default arguments are lost. Other functions need a lambda around them.
Texts Each(const auto& values, auto text) {
  Texts texts;
  for (const auto& value : values) texts.push_back(text(value));
  return texts;
}
// Looks up each key in the current language and puts the same values into every text, so one
// player name serves all three MPWinner keys.
Texts Named(std::initializer_list<const char*> keys, const Texts& values = {}) {
  return Each(keys, [&](const char* key) {
    // A missing key is reported by name, and the list is still built to its end. ASSERT_TRUE could
    // not be used here, since it returns without a value and this lambda has to return a string.
    EXPECT_TRUE(StringTable::HasStringKey(key)) << key;
    return Format(StringTable::GetExpandedString(key), values);
  });
}
// One key gives exactly one text, so front() has an element to return.
std::string Said(const char* key, const Texts& values = {}) { return Named({key}, values).front(); }
// Gives twelve texts, one for each month, as month names differ in length from language to
// language. The 28th exists in every month and has two digits.
Texts Days(const auto& text) {
  // The braces build the date from the parameter type of text, so a lambda with an auto parameter
  // would not compile here.
  return Each(std::array{1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12}, [&](int month) { return text({2026, month, 28}); });
}
Texts Upper(const Texts& texts) {
  return Each(texts, [](const std::string& text) { return ToUpper(text); });
}

// One row of the list. The field is looked up in the template's field attribute, but the entries
// of hidden are compared with object names. Several rows may name the same panel and field; each
// of them opens the panel again.
struct Filling {
  const char *panel, *field;
  Texts texts;
  Texts hidden{};  // never shown together with this label
};

// Builds the list anew on each call, with texts in the language that is set at that moment.
// Keeping the result in a static variable would test the first language four times.
std::vector<Filling> Fillings() {
  const Texts tiers = Each(AllOf<Tier>(), [](Tier tier) { return LocalizationLogic::TierItemToLocalizedString(tier); });
  const Texts titles = Each(AllOf<CountryClubTitle>(), ClubTitles::NameFor);
  const Texts statuses = Each(AllOf<PlayerTournamentStatus>(), ZuzuStrings::GetTournamentStatusMessage);
  const Texts holes = Each(std::array{"front_9", "back_9", "full_18", "random_3", "random_5"}, GameLogic::HolesText);
  const Texts greens = Each(AllOf<GreenSpeed>(), [](GreenSpeed speed) {
    return EnumConverter::GreenSpeedToStringWithValue(speed, false, false);
  });
  // Both signs, each with one and with two digits.
  const Texts standings = Each(std::array{2, -2, 10, -10}, HoleScoreLogic::GetMatchPlayScoreString);
  const Texts lies =
      Upper(Named({"shotResultLostBall", "ltrough", "Lie.Deep rough", "Lie.Out of bounds", "Lie.Fescue"}));
  // Returns the twelve dates with the given separator. The inner lambda holds the separator by
  // reference, which works because Days has called it for all months before it returns.
  const auto roundDays = [](const std::string& separator) {
    return Days([&](const DateTime& day) { return DateTimeHelper::MonthFirstDate(day, separator); });
  };
  // The two texts are joined without a space or line break between them, so any gap has to come
  // from the translations.
  const std::string goesOn = Said("multiplayer.autoresume.opponent") + Said("multiplayer.autoresume");
  // Texts from Named and Said change with the language. Literals such as "1,234,567" or
  // "Entfernung" are the same in all four runs, so they have to be long enough for each of them.
  // When code joins several texts in one label, the row joins them in the same way, including line
  // breaks, because the parts might fit alone and still be cut together.
  return {
      // Matches
      {"MPChatPanel", "tapToChatLabel", {ZuzuStrings::TapToChat()}},
      {"Scorecard/ClosestShot", "lieLabel", lies},
      {"Scorecard/GridColumn", "leadTemplate", standings},
      {"Scorecard/PlayerGrid", "columnTitleLabel", Named({"Results", "OUT", "IN"})},
      {"Scorecard/SummaryGrid", "columnTitleLabel", Named({"Results", "OUT", "IN"})},
      {"Scorecard/SkillChallenge", "lieLabel", lies},
      {"Scorecard/TwoPlayers", "player1Standing", standings},
      {"GameModes/PlayerHudEntry", "score", standings},
      {"GameModes/PlayerHudEntry", "activeShot",
       Each(std::array{1, 2, 3, 4, 5, 6, 12}, [](int shot) { return PanelLogic::ConvertShotNumber(shot, 5); })},
      {"MPHUDPanel", "awaitedLabel", Named({"multiplayer.waitingFor"}, {player})},
      {"GameModes/GameModeHudPanel", "awaitedLabel", Named({"multiplayer.waitingFor"}, {player})},
      {"MPVersusPanel", "opponentStatsLabel", Named({"MPVersusRecordTitle"}, {Said("September"), player})},
      {"MPVersusPanel", "holeSelectionLabel", Upper(holes)},
      {"MPVersusPanel", "courseNameLabel", {"GULLHAVEN LINKS"}},
      {"ScorecardBasePanel", "timerHeaderLabel", {goesOn}},
      {"GameModesMobile/GameModeMobileScorecardPanel", "timerHeaderLabel", {goesOn, Said("Scorecard.ChatWillEnd")}},
      {"GimmePanel", "timerHeaderLabel", Named({"multiplayer.autoresume.gimme"})},
      {"GameModesMobile/LobbySettings", "valueName",
       Named({"Lobby.GameMode", "Lobby.Holes", "Lobby.Conditions", "Lobby.ShotTimer", "Lobby.Timeouts",
              "Lobby.ApparelBonus", "Lobby.HoleLocations", "Lobby.TeeLocations", "Lobby.Green", "Lobby.Rank"})},
      {"GameModesMobile/LobbySettings", "value", Named({"Lobby.RankedConditions", "Course.Random3"})},
      {"GameModesMobile/LobbySettings", "value", greens},
      {"GameModesMobile/SettingRow", "selectionName", greens},
      {"GameModesMobile/SettingRow", "selectionName", tiers},
      {"CountryClubs/CCTournamentsCreateRoundsPanel", "optionName", holes},
      {"GameModes/GameModeReconnectionPanel",
       "statusLabel",
       {Said("Reconnection.ForfeitsIn") + "\n1:15", Said("Generic.Forfeited")}},
      {"GameModes/GameModeReconnectionPanel", "tierLabel", tiers},
      {"GameModes/WinnerPlayer", "playerScore",
       Named({"TournamentStatusMessageDisqualified", "TournamentStatusMessageForfeited"})},
      {"MPWinnerPanel2P", "decisionLabel",
       Named({"MPWinner.OpenHole", "MPWinner.ShootoutUnfinished", "MPWinner.NearerBall"}, {player})},
      {"MPGiftingPanel", "groupLabel", Named({"gift.pass.button"}, {"5"})},
      {"Social/InviteEntry", "gameTypeDetailsLabel",
       Each(holes, [](const std::string& text) { return Said("Invite.MatchPlay") + " - " + text; })},
      // Launch monitors and sensors
      {"ProgressPanel", "messageLabel", {Said("skytrak.lookingForDevices") + "\n" + Said("device.matchGoesOn")}},
      {"Phigolf/PhigolfConnectPanel", "infoLabel",
       Each(Named({"phigolf.unableToConnectMessage", "phigolf.permissionFailureNoRetry", "phigolf.firmwareAvailable"}),
            [](const std::string& text) { return text + "\n" + Said("device.matchGoesOn"); })},
      {"SkyTrakAutoPuttPanel", "distanceLabel", Named({"skytrak.distance"}, {"12.5 ft"})},
      {"SwingDeviceSwingPanel", "statusLabel",
       Named({"swingdevice.aiming", "swingdevice.addressball", "skytrak.calculateshot", "skytrak.unableToSwing"})},
      {"SkyTrakSwingDataPanel", "labelToggleMode", Named({"skytrak.puttchip", "skytrak.normal"})},
      // The range
      {"VelMoraWaitingPanel", "message", Named({"quon.playerstaysaway", "quon.playerjoined"}, {player})},
      {"VelmoraScorecardPanel", "nonPendingLabel", Named({"Venue.AboutToFollow", "Venue.WaitingForPlayers"})},
      {"VelMoraGameMessagePanel", "label",
       Named({"quon.gamemessage.400points", "quon.gamemessage.hotstreak", "quon.gamemessage.streak"},
             {player + " ", "300"})},
      // Rounds
      {"Select/TeeOffPanel", "editMessage", Named({"teeOffChallenge", "teeOffRanked"})},
      {"Select/TeeOffPanel", "editMessage", {ZuzuStrings::teeOffPractice()}},
      {"Select/TeeOffOption", "optionLabel", Upper(greens)},
      {"ShotMessagePanel", "messageLabel",
       Upper(Named({"Generic.OneTimeoutRemaining", "Generic.TimeoutsRemaining"}, {"2"}))},
      {"SetupShotPanel", "swingTypeLabel", Each(AllOf<SwingType>(), LocalizationLogic::GetLocalizedSwingType)},
      {"SwingMeterPanel", "putterDoraVezHitsLabel", {ZuzuStrings::shotRuvizuDidHitsLeft() + "12"}},
      {"Game/HoleInfoPanel", "placeInRound", Named({"HoleInfo.PlaceInRound"}, {"18", "18"})},
      {"Game/HoleInfoPanel", "teeDistanceLabel", {"602 yds"}},
      {"Game/ResumeGamePanel",
       "gameTypeLabel",
       {Said("strokePlay") + Said("ResultsPractice"), Said("strokePlay") + Said("ResultsRanked"),
        Said("closestToTheHoleChallenge")}},
      {"Game/ResumeGamePanel", "savedDateLabel", roundDays(" / ")},
      {"Game/ResumeMPGamePanel", "gameTypeLabel",
       Each(holes,
            [](const std::string& text) {
              // Each of the five hole texts follows the same game type, so the longest of them
              // decides whether the line fits.
              return EnumConverter::GameTypeToString(GameType::AlternateShot) + " " + text;
            })},
      // Clubs
      {"CountryClubs/MemberList", "memberTitle", titles},
      {"CountryClubs/MemberList", "tier", tiers},
      {"CountryClubs/MemberList", "joined", Days(DateTimeHelper::ShortDate)},
      {"CountryClubs/MemberList", "lastPlayed", Days(DateTimeHelper::ShortDate)},
      {"CountryClubs/MemberChoice", "titleLabel", titles},
      {"CountryClubs/MemberChoice", "lastPlayedDateLabel", Days(DateTimeHelper::ShortDate)},
      {"CountryClubs/MemberChoice", "expEarnedLabel", {"1,234,567"}},
      {"CC_InfoPanel", "xpLabel", {"1,234,567/2,345,678"}},
      {"CC_InfoPanel", "date", Days(DateTimeHelper::ShortDayAndMonth)},
      {"CC_SearchPanel", "owner", {player}},
      {"CC_NavbarPanel", "requestLabel", Named({"CCFinder.Join", "CCFinder.RequestJoin"})},
      {"CC_SearchPanel", "joinLabel", Named({"CCFinder.Join", "CCFinder.RequestJoin"})},
      {"HeaderBalances", "passes", {ZuzuStrings::JoinAClub()}},
      {"CountryClubs/CCHomeLevelBenefitsPanel",
       "label1",
       Named({"CC_BenefitsEntry.CourseBuilders", "CC_BenefitsEntry.XFreeTournaments",
              "CC_BenefitsEntry.EditTournamentTees", "benefits.GreenSpeed1", "benefits.freeruvizudid"},
             {"20"}),
       {"countLabel"}},
      {"CountryClubs/CCTournamentsCreateRoundsPanel", "playSettingLabel",
       Named({"Tournaments.Filters.UnlimitedPlay", "Tournaments.Filters.SinglePlay"})},
      {"CountryClubs/CCTournamentsCreateRoundsPanel", "cutLinesLabel",
       Named({"CC_CreateTournament.CutLinesNone", "CC_CreateTournament.CutLinesShots",
              "CC_CreateTournament.CutLinesPlayers", "CC_CreateTournament.CutLinesPercent"},
             {"100"})},
      {"CountryClubs/CCTournamentsCreatePursePanel", "summaryPayoutLabel",
       Named({"CC_CreateTournament.PayoutWinnerTakeAll", "CC_CreateTournament.PayoutTop10"})},
      {"CountryClubs/CCTournamentsCreatePursePanel", "summaryPurseLabel", Named({"CC_CreateTournament.PurseOfFees"})},
      {"CountryClubs/CCTournamentsCreateExtrasPanel", "startsLabel",
       Named({"CC.ExtrasDetails.WhenPublished", "CC.ExtrasDetails.MidnightPT"})},
      {"Clash/ClashEventHomePanel", "club1PlayerCounLabel", Named({"clashPlayerCount"}, {"100", "100", "100"})},
      {"Clash/ClashEventHomePanel", "club1StatsLabel", Named({"clashPlayerStats"}, {"100", "100"})},
      {"CountryClubs/CCHomeLeaderboardsPanel", "scoreColumnLabel", {"Entfernung"}},
      {"Clash/AwardEntry", "awardLabel",
       Named({"clashAward.LongestHoledShot", "clashAward.TotalDistanceOfPuttsMade", "clashAward.TotalBoB",
              "clashAward.TotalGir"})},
      // Tournaments
      {"PagedLeaderboardPanel", "statusLabel", statuses, {"roundInfoGameObject", "ButtonCallToAction"}},
      {"PagedLeaderboardPanel", "roundInfoLabel", Named({"TournamentDetailsPanel.SignUp"}), {"statusLabel"}},
      {"Tournaments2021/Board", "totalHeaderLabel", Named({"Generic.Total", "unit.FT.longName", "Generic.score"})},
      {"Tournaments2021/BoardLeader", "prizeLabel", {"1,234,567"}, {"marks"}},
      {"Tournaments2021/SmallEntry", "tierLabel", tiers},
      {"Tournaments2021/SmallEntry", "ribbonLabel", statuses},
      {"Tournaments2021/SmallEntry", "endDateLabel",
       Each(Days(DateTimeHelper::MonthAndDay),
            [](const std::string& day) { return Said("Tournaments.Details.EndsOn.DynamicDate", {day}); })},
      {"Tournaments2021/RecommendedTournament", "ribbonLabel", statuses},
      {"Tournaments2021/RecommendedTournament", "tierLabel", tiers},
      {"Tournaments2021/ResultEntry", "tierLabel", tiers},
      {"Tournaments2021/ResultEntry", "dateLabel", Days(DateTimeHelper::ShortMonthAndDay)},
      {"Tournaments2021/ResultEntry", "entryFeeLabel", Named({"FREE"}), {"entryFeeCoinSprite"}},
      {"Tournaments2021/TournamentCard",
       "rounds",
       {Said("Tournaments.Details.Rounds", {"4"}) + ", " + Said("18Holes")}},
      {"Desktop/Multiplayer/MPGameMenuPanel", "playerStatus",
       Named({"Shootouts.PlayerStatus.ActiveRoundNotJoined", "Shootouts.PlayerStatus.ActiveRoundComplete",
              "Shootouts.PlayerStatus.ActiveRoundActivePlayerPendingNextRound", "Shootouts.PlayerStatus.CantJoin"})},
      {"Shootouts/Levels/LevelCard", "minTier", tiers},
      {"Shootouts/Levels/LevelCard", "prizePerGame", {"123,456 " + Said("Generic.Coins")}},
      {"DynamicEntries/RoomSelectEntry", "labelPlayersOnline", Named({"Multiplayer.PlayersOnline"}, {"1,234"})},
      {"DynamicEntries/RoomSelectEntry", "labelTees", {Said("roomSelect.tees") + Said("CourseDifficultyVeryHard")}},
      // Players and apparel
      {"ProfileLists", "dateLabel", roundDays(".")},
      {"ProfileLists", "tierLabel", tiers},
      {"ProfileStatsPanel", "tierLevelLabel", Upper(tiers)},
      {"AccountCard", "playerTier", tiers},
      {"Wardrobe/TierRow", "tierLevel", Named({"setBonus.description.Level"}, {"10"})},
      {"Wardrobe/Swatches", "levelLabel", Named({"setBonus.description.Level"}, {"10"})},
      {"Wardrobe/RarityBadge", "rarity", Named({"gear.rarity.common", "gear.rarity.rare", "gear.rarity.epic"})},
      {"Packs/RewardCard", "newLabelObject", Named({"sponsor.newGear"})},
      {"LevelUpPanel", "itemNameLabel",
       Each(Named({"LevelUpItemsEndExt", "LevelUpRentalItemsEndExt"}),
            [](const std::string& text) { return "16" + text; })},
      {"TopEquipment/Card", "rentalOrOwned", Named({"Generic.Rental", "zazurazOwned"})},
      {"TopEquipment/Card", "ballCount", {Said("Generic.Count:") + Said("NA")}},
  };
}

// The field attribute can hold several names separated by spaces, and whole names are compared:
// with "tier tierLabel", both names are found but "tierL" is not. An object without a template
// node or without the attribute has no field.
bool HasField(const GameObject& object, const std::string& field) {
  const std::string* fields = object.templateNode ? object.templateNode->Find("field") : nullptr;
  return fields && std::ranges::count(Split(*fields, " "), field) > 0;
}

// The parameter is a language code. The fixture is made anew for each test and language, so panels
// never share a World with those of another language.
struct FilledLabels : testing::TestWithParam<const char*> {
  World world;

  // World is a member and exists before this body runs, so the factory can be added to its root.
  // Size and language are set before a test opens its first panel.
  FilledLabels() {
    Screen::SetSize(1334, 750);
    StringTable::SetLanguageByCode(GetParam());
    world.Root()->Add<PanelFactory>();
  }
  // Shows and returns all labels with this field. The field can belong to the label or to its parent.
  static std::vector<Label*> Show(GameObject* panel, const std::string& field) {
    // Search::All is needed because the wanted label may sit in a part that is still switched off;
    // it is activated only further down.
    std::vector<Label*> labels = panel->FindAllInChildren<Label>(GameObject::Search::All);
    std::erase_if(labels, [&](const Label* label) {
      return !HasField(*label->gameObject, field) && !HasField(*label->gameObject->Parent(), field);
    });
    // Without labels the loops of the test would check nothing and pass, so a misspelt or renamed
    // field has to stop it. The exception ends the test for this language, and the rows after this
    // one are not tried.
    if (labels.empty()) throw std::invalid_argument("There is no " + field);
    for (const Label* label : labels) {
      // An object is visible only if all objects above it are active, so the whole chain from the
      // label up to the panel is switched on. The panel itself is left as it was opened.
      for (GameObject* part = label->gameObject; part != panel; part = part->Parent()) part->SetActive(true);
    }
    return labels;
  }
};
}  // namespace

TEST_P(FilledLabels, HaveRoomForTheirLongestTexts) {
  for (const auto& [panel, field, texts, hidden] : Fillings()) {
    // The message at the bottom names only the field and the text; this adds the panel to it.
    SCOPED_TRACE(panel);
    const auto shown = OpenPanel(panel, PanelRoot::BaseWidth);
    const std::vector<Label*> labels = Show(shown, field);
    // This has to come after Show, which may have switched on one of these parts on its way up
    // from the label. Only objects with a Widget are found, so a name in hidden has no effect on
    // others.
    for (const auto* part : shown->FindAllInChildren<Widget>()) {
      if (std::ranges::count(hidden, part->gameObject->name) > 0) part->gameObject->SetActive(false);
    }
    for (const std::string& text : texts) {
      // A field can belong to several labels. All of them get the text before time passes, so one
      // run of frames serves them all.
      for (Label* label : labels) label->SetText(text);
      // The label needs updates to lay out its new text. Asking straight after SetText could give
      // the answer for the text before.
      for (int frame = 0; frame < 3; ++frame) world.Step(0.2);
      for (Label* label : labels) {
        // The message shows the wanted text and what the label made of it, so the missing part can
        // be seen.
        EXPECT_FALSE(label->IsCut()) << field << ": " << text << " reads " << label->ProcessedText();
      }
    }
    shown->Destroy();
    // Gives the world an update after Destroy, so that the old panel is gone before the next one
    // opens.
    world.Step();
  }
}

// An arrow takes room beside its title, so a title that fits alone may be cut once its column is
// sorted. All arrows are switched on at once, which covers every column in a single pass.
TEST_P(FilledLabels, ColumnTitlesFitBesideTheSortArrow) {
  for (const char* panel : {"CountryClubs/MemberList", "CountryClubs/MemberChoiceColumns",
                            "CountryClubs/CCAutoJoinHomePanel", "CC_SearchPanel", "CC_InfoPanel"}) {
    const auto shown = OpenPanel(panel, PanelRoot::BaseWidth);
    // Not every panel in the list needs a second page. Where there is one, its titles are checked
    // together with those of the first.
    if (GameObject* secondPage = shown->FindByName("page2Parent")) secondPage->SetActive(true);
    for (const auto* icon : shown->FindAllInChildren<Sprite>(GameObject::Search::All)) {
      if (HasField(*icon->gameObject, "indicatorArrowRotation")) icon->gameObject->SetActive(true);
    }
    world.Step(0.5);
    EXPECT_THAT(FindCutTexts(shown), testing::IsEmpty()) << panel;
    shown->Destroy();
    world.Step();
  }
}
// Both tests run once for each language, which makes eight runs.
INSTANTIATE_TEST_SUITE_P(Languages, FilledLabels, testing::Values("en", "de", "fr", "es"));
