/*
 * Gives widely used texts a callable name, so that a caller needs no key. Each constant is a Text,
 * a key with an optional word function, fixed at compile time; calling it asks StringTable for the
 * key and, if there is a word function, sends the result through that. The functions are for texts
 * whose key depends on a value, and for putting the tap or click word into a text. No looked-up
 * text is kept here, so a string that a caller has stored does not follow a later change of
 * language until the caller asks again.
 */
#pragma once
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "core/strings/StringTable.h"

// Declared without its values, so that including this header does not pull in the tournament
// terms. The definition in TournamentEnums.h has to remain a scoped enumeration over int, which is
// what this line promises, or ZuzuStrings.cpp, which sees both, would no longer compile. A caller
// that names a value must include that header itself.
enum class PlayerTournamentStatus;
// The same arrangement with SwingDeviceType.h. Passing the type by value needs no more than this
// line, because a scoped enumeration has a known size, that of int, as soon as it is declared.
enum class SwingDeviceType;

// Texts that are used in many places. Each call looks the text up again, in the current language:
//   label->SetText(ZuzuStrings::continueTxt());
namespace ZuzuStrings {
// Replace {0} with "tap" and {1} with "Tap", in the form of the function's name; on desktops with "click".
std::string TapOrClick(const std::string& text);
// Takes its word from "Generic.Tapping" on mobile builds and from "Generic.Clicking" on others.
// The three functions have to be declared ahead of the constants, which take their addresses, and
// they share one signature so that a Text can hold whichever it needs.
std::string TappingOrClicking(const std::string& text);
// The past form, which HitTooEarly and HitTooLate use. The function has to suit the grammar of the
// text: if the looked-up word is "tapped", "{1} too soon" becomes "Tapped too soon", while
// TapOrClick would put the plain form there.
std::string TappedOrClicked(const std::string& text);

// A text that is known by its key and looked up when called. It has no constructor, so braces fill
// the members in their order: {"oops"} sets the key alone, and {"AutoTapMessage", TapOrClick} sets
// both. Both members are plain pointers, which lets the constants be constexpr and cost no work at
// start-up. Swapping the members or adding a constructor would break the definitions below or
// change what they mean.
struct Text {
  // Need not equal the name of the constant: hioChallengeAccepted asks for "challengeActive" and
  // courseModeRandomType for "courseModeRandom3Type". When a string file changes, search for the
  // key and not for the name. Only the pointer is held, so the characters must live as long as the
  // Text does; string literals, as used below, live as long as the program.
  const char* key;
  // Null means that the text is returned as StringTable gives it. A text with a place for the tap
  // or click word needs the function named here, because nothing else in this struct fills that
  // place. The default lets most constants leave it out.
  std::string (*putWord)(const std::string&) = nullptr;

  // Makes a new string that belongs to the caller. The constant itself does not convert to a
  // string, so the parentheses are needed: SetText(oops()) passes the text, while SetText(oops)
  // would hand over the Text object. Being const, it can be called on the constexpr constants.
  std::string operator()() const {
    // The lookup has to come first, since the places for the word are in the text from the table
    // and not in the key.
    const std::string text = StringTable::GetExpandedString(key);
    // A word function makes a second lookup, for the word itself. On a mobile build AutoTapMessage
    // asks for "AutoTapMessage" and then for "Generic.Tap"; on other builds the second key is
    // "Generic.Click".
    return putWord ? putWord(text) : text;
  }
};

// General
inline constexpr Text panelCloseButtonText{"panelCloseButtonText"}, oops{"oops"},
    createQuickMpGameCommandFooter{"CreateQuickMpGameCommand.Footer"}, appearanceSaved{"appearanceSaved"},
    optionsSaved{"optionsSaved"}, defaultsRestored{"DefaultsRestored"}, cancelTxt{"cancelTxt"},
    continueTxt{"continueTxt"}, forfeitTxt{"forfeitTxt"},
    unableToDisplayGameCompleteSequence{"unableToDisplayGameCompleteSequence"}, locked{"locked"},
    SearchStringSortBy{"SearchStringSortBy"}, NA{"NA"}, All{"All"}, Yes{"Yes"}, No{"No"}, Ok{"Ok"},
    UseGameCenter{"UseGameCenter"}, x2{"x2"}, x3{"x3"},
    LocalNotificationInstallAlertAction{"LocalNotificationInstallAlertAction"},
    LocalNotificationInstallAlertBody{"LocalNotificationInstallAlertBody"}, EARN{"EARN"}, EARNED{"EARNED"},
    BONUSXP{"BONUSXP"}, panelSaveCloseButtonText{"panelSaveCloseButtonText"}, Holes18{"18Holes"}, Holes9{"9Holes"},
    Holes3{"3Holes"}, Holes1{"1Holes"}, TypeMessageHere{"TypeMessageHere"}, Sorry{"Generic.Sorry"}, SkyTrak{"skytrak"},
    Phigolf{"phigolf"};

// Clubs and strokes
inline constexpr Text driverDescription{"driverDescription"}, hybridDescription{"hybridDescription"},
    woodDescription{"woodDescription"}, shortIronDescription{"shortIronDescription"},
    middleIronDescription{"middleIronDescription"}, longIronDescription{"longIronDescription"},
    shortIronHeader{"shortIronHeader"}, midIronHeader{"midIronHeader"}, longIronHeader{"longIronHeader"},
    wedgesDescription{"wedgesDescription"}, putterDescription{"putterDescription"}, fullDescription{"fullDescription"},
    pitchDescription{"pitchDescription"}, punchDescription{"punchDescription"}, chipDescription{"chipDescription"},
    flopDescription{"flopDescription"}, puttDescription{"puttDescription"}, spinDescription{"spinDescription"};

// Green speeds
inline constexpr Text greenSpeedExtremelySlow{"greenSpeedExtremelySlow"}, greenSpeedUltraSlow{"greenSpeedUltraSlow"},
    greenSpeedSuperSlow{"greenSpeedSuperSlow"}, greenSpeedVerySlow{"greenSpeedVerySlow"},
    greenSpeedSlow{"greenSpeedSlow"}, greenSpeedStandard{"greenSpeedStandard"}, greenSpeedFast{"greenSpeedFast"},
    greenSpeedVeryFast{"greenSpeedVeryFast"}, greenSpeedTourney{"greenSpeedTourney"},
    greenSpeedTournament{"greenSpeedTournament"}, greenSpeedChamp{"greenSpeedChamp"},
    greenSpeedChampionship{"greenSpeedChampionship"}, greenSpeedSuperFast{"greenSpeedSuperFast"},
    greenSpeedJexIconSpeed{"greenSpeedJexIconSpeed"}, greenSpeedExtremelyFast{"greenSpeedExtremelyFast"},
    greenSpeedUltraFast{"greenSpeedUltraFast"}, greenSpeedInsanelyFast{"greenSpeedInsanelyFast"},
    greenSpeedCraziness{"greenSpeedCraziness"};

// Loading
inline constexpr Text loadingRenderObjects{"loadingRenderObjects"}, loadingHole{"loadingHole"},
    loadingCourse{"loadingCourse"}, loadingPhoto{"loadingPhoto"};

// Tournaments and rounds
inline constexpr Text tournamentCTTHUnderAgeMessage{"tournamentCTTHUnderAgeMessage"},
    tournamentUnderAgeMessage{"tournamentUnderAgeMessage"}, tournamentClosedMessage{"tournamentClosedMessage"},
    tournamentInvalidCountryMessage{"tournamentInvalidCountryMessage"},
    tournamentCloseForNewEntires{"tournamentCloseForNewEntires"}, tournamentInvalidTier{"tournamentInvalidTier"},
    tournamentJexNationMembersOnly{"tournamentJexNationMembersOnly"}, closestToTheHole{"closestToTheHole"},
    closestToTheHoleChallenge{"closestToTheHoleChallenge"}, strokePlay{"strokePlay"},
    InvalidBracketPlayerName{"InvalidBracketPlayerName"}, AnonymousBracketPlayerName{"AnonymousBracketPlayerName"},
    RoundConditions{"RoundConditions"}, SingleRoundPlay{"SingleRoundPlay"}, MultiRoundPlay{"MultiRoundPlay"},
    BracketPayoutMethod{"BracketPayoutMethod"}, LeaderboardPayoutMethod{"LeaderboardPayoutMethod"},
    SweepstakesPayoutMethod{"SweepstakesPayoutMethod"}, ResultsRanked{"ResultsRanked"},
    ResultsPractice{"ResultsPractice"}, Prizes{"PRIZES"}, Sweepstakes{"SWEEPSTAKES"},
    TournamentStatusMessageEntered{"TournamentStatusMessageEntered"},
    TournamentStatusMessageNotEntered{"TournamentStatusMessageNotEntered"},
    TournamentStatusMessageNeedsToPlay{"TournamentStatusMessageNeedsToPlay"},
    TournamentStatusMessageNotEnteredReadyToGo{"TournamentStatusMessageNotEnteredReadyToGo"},
    TournamentStatusMessageDisqualified{"TournamentStatusMessageDisqualified"},
    TournamentStatusMessageOver{"TournamentStatusMessageOver"},
    TournamentStatusMessageForfeited{"TournamentStatusMessageForfeited"},
    TournamentStatusMessageMissedCut{"TournamentStatusMessageMissedCut"},
    TournamentStatusMessageNeedsToQualify{"TournamentStatusMessageNeedsToQualify"},
    TournamentStatusMessagePlayed{"TournamentStatusMessagePlayed"},
    TournamentStatusMessageNotEligible{"TournamentStatusMessageNotEligible"};

// Play
inline constexpr Text courseModeFrontNineType{"courseModeFrontNineType"},
    courseModeBackNineType{"courseModeBackNineType"}, courseModeFullType{"courseModeFullType"},
    courseModeRandomType{"courseModeRandom3Type"}, scoreCardCup{"scoreCardCup"}, readyGo{"readyGo"},
    shotResultHoleInOne{"shotResultHoleInOne"}, shotResultAce{"shotResultAce"},
    ezSwingMeterNotSupportedMessage{"ezSwingMeterNotSupportedMessage"},
    swingMeterNotSupportedMessage{"swingMeterNotSupportedMessage"}, shotRuvizuDidHitsLeft{"shotRuvizuDidHitsLeft"},
    zoomView{"zoomView"}, reverseView{"reverseView"}, avatarView{"avatarView"}, teeOffRanked{"teeOffRanked"},
    outOfBalls{"outOfBalls"}, outOfBounds{"outOfBounds"}, hioChallengeAccepted{"challengeActive"},
    hioChallengeDeclined{"challengeNotActive"}, Congratulations{"congratulations"},
    HoleInOneChallengePayout{"holeinonechallengepayout"}, HoleInOneChallengeMissed{"holeinonechallengemissed"},
    MulliganText{"mulliganText"}, CourseDifficultyEasy{"CourseDifficultyEasy"},
    CourseDifficultyModerate{"CourseDifficultyModerate"}, CourseDifficultyHard{"CourseDifficultyHard"},
    Excellent{"Excellent"}, Awesome{"Awesome"}, Shot{"Shot"}, SpotLeft{"SpotLeft"}, SpotsLeft{"SpotsLeft"},
    DiamondI{"diamondi"}, ThreeiPW{"3iPW"}, Par{"par"}, Spins{"spins"}, Scratches{"scratchers"}, Winner{"Winner"},
    Tie{"Tie"};

// The shop and equipment
inline constexpr Text purchaseGenericErrorHeader{"purchaseGenericErrorHeader"},
    purchaseGenericErrorMessage{"purchaseGenericErrorMessage"}, sellItemAlreadySold{"sellItemAlreadySold"},
    equipmentSaveFailure{"equipmentSaveFailure"}, equipmentSelectionEquip{"equipmentSelectionEquip"},
    equipmentSelectionUnEquip{"equipmentSelectionUnEquip"}, expired{"expired"}, expiredRental{"expiredRental"},
    equipmentSaved{"equipmentSaved"}, zazurazAccessoryQuantity{"zazurazAccessoryQuantity"},
    zazurazAccessoryDuration{"zazurazAccessoryDuration"}, zazurazBallEffect{"zazurazBallEffect"},
    zazurazLevelUpBoostRange{"zazurazLevelUpBoostRange"}, zazurazOwned{"zazurazOwned"}, zazurazBuyNow{"zazurazBuyNow"},
    PromoExpiration{"PromoExpiration"}, PromoRegularPrice{"PromoRegularPrice"}, PromoSalePrice{"PromoSalePrice"},
    PromoCurrentPrice{"PromoCurrentPrice"}, PromoSavings{"PromoSavings"}, MoreInfo{"MoreInfo"}, LessInfo{"LessInfo"},
    NotForSale{"NotForSale"}, MissingItems{"EquipmentPanel.MissingItems"}, Free{"Generic.Free"};

// Accounts
inline constexpr Text userNotFound{"userNotFound"}, userDisabled{"userDisabled"},
    userCancelledRequest{"userCancelledRequest"}, SocialSystemLoginError{"SocialLogin.systemLoginError"},
    AgeVerificationDOBMonth{"ageVerificationDOBMonth"}, AgeVerificationDOBDay{"ageVerificationDOBDay"},
    AgeVerificationDOBYear{"ageVerificationDOBYear"}, AgeVerificationCountry{"ageVerificationCountry"},
    AgeVerificationState{"ageVerificationState"}, AgeVerificationEmail{"ageVerificationEmail"},
    ForgotPasswordPopupTitle{"ForgotPasswordPopupTitle"}, ForgotPasswordPopupDesc{"ForgotPasswordPopupDesc"},
    ForgotPasswordRecoverPassword{"ForgotPasswordRecoverPassword"},
    ForgotPasswordMissingEmail{"ForgotPasswordMissingEmail"}, ForgotPasswordInvalidEmail{"ForgotPasswordInvalidEmail"},
    ForgotPasswordFailedPopupTitle{"ForgotPasswordFailedPopupTitle"},
    ForgotPasswordFailedPopupDesc{"ForgotPasswordFailedPopupDesc"};

// Resumed games
inline constexpr Text resumeGameRestart{"resumeGameRestart"}, resumeGameResume{"resumeGameResume"},
    resumeGameForfeit{"resumeGameForfeit"}, ResumeMpGameReasonForfeitTie{"ResumeMpGameReasonForfeitTie"},
    ResumeMpGameReasonForfeitWin{"ResumeMpGameReasonForfeitWin"},
    ResumeMpGameReasonForfeitLost{"ResumeMpGameReasonForfeitLost"},
    ResumeMpGameReasonDisconnectMaxWin{"ResumeMpGameReasonDisconnectMaxWin"},
    ResumeMpGameReasonDisconnectMaxLost{"ResumeMpGameReasonDisconnectMaxLost"},
    ResumeMpGameReasonDisconnectTimeoutTie{"ResumeMpGameReasonDisconnectTimeoutTie"},
    ResumeMpGameReasonDisconnectTimeoutWin{"ResumeMpGameReasonDisconnectTimeoutWin"},
    ResumeMpGameReasonDisconnectTimeoutLost{"ResumeMpGameReasonDisconnectTimeoutLost"},
    ResumeMpGameReasonHitBallTimeout{"ResumeMpGameReasonHitBallTimeout"},
    ResumeMpGameReasonShotLoadTimeoutWin{"ResumeMpGameReasonShotLoadTimeoutWin"},
    ResumeMpGameReasonShotLoadTimeoutLost{"ResumeMpGameReasonShotLoadTimeoutLost"},
    ResumeMpGameReasonErrorUnknown{"ResumeMpGameReasonErrorUnknown"},
    ResumeMpGameReasonResumeTimeout{"ResumeMpGameReasonResumeTimeout"},
    ResumeMpGameReasonGameIsOver{"ResumeMpGameReasonGameIsOver"},
    ResumeMpGameWaitingForPlayer{"ResumeMpGameWaitingForPlayer"},
    resumeGameSingleRoundForfeit{"resumeGameSingleRoundForfeit"},
    resumeGameNotATabletSupportedTournament{"resumeGameNotATabletSupportedTournament"},
    resumeGameUnevenLies{"resumeGameUnevenLies"}, cancelResumeGameTitleWarning{"cancelResumeGameTitleWarning"},
    cancelResumeGameSubTitleWarning{"cancelResumeGameSubTitleWarning"},
    ResumeGameCheckingForSavedGame{"ResumeGameCheckingForSavedGame"}, ResumeGameDeletingGame{"ResumeGameDeletingGame"},
    ResumeGameResumingGame{"ResumeGameResumingGame"}, ResumeGameGetTournaments{"ResumeGameGetTournaments"};

// Experience and awards
inline constexpr Text awardCongratulations{"awardCongratulations"}, awardText{"awardText"}, award{"award"},
    ExperienceHitBallSummary{"ExperienceHitBallSummary"}, ExperienceHoleInOneSummary{"ExperienceHoleInOneSummary"},
    ExperienceConsequtiveDaysSummary{"ExperienceConsequtiveDaysSummary"},
    ExperienceCompletionSummary{"ExperienceCompletionSummary"},
    ExperienceObjectiveCompletionSummary{"ExperienceObjectiveCompletionSummary"},
    ExperiencePowerUpSummary{"ExperiencePowerUpSummary"},
    ExperienceChallengeBonusSummary{"ExperienceChallengeBonusSummary"},
    ExperiencePromotionBonusSummary{"ExperiencePromotionBonusSummary"}, LevelUpLevel{"LevelUpLevel"},
    LevelUpItemsEndExt{"LevelUpItemsEndExt"}, LevelUpWonBegExt{"LevelUpWonBegExt"},
    LevelUpWonEndExt{"LevelUpWonEndExt"}, LevelUpWonCoinsEndExt{"LevelUpWonCoinsEndExt"}, Gold{"gold"},
    Silver{"silver"};

// Tap instructions
inline constexpr Text fteSetPower{"fteSetPower"}, fteTrySecondShot{"fteTrySecondShot"}, fteNowLetGo{"fteNowLetGo"},
    fteMoveAim{"fteMoveAim"}, AutoTapMessage{"AutoTapMessage", TapOrClick},
    TapToSelect{"Sponsor.Tap To Select", TapOrClick}, TapToZoom{"FTEAimPanel.taptozoom", TapOrClick},
    TapWhenHere{"FTEFirstShotPanel.TapWhenHere", TapOrClick}, TapAnywhere{"fteTapAnywhere", TapOrClick},
    TapAnywhereWhenMeter{"FTEFirstShotPanel.tip1", TapOrClick},
    TapToHitBall{"FTEFirstShotPanel.tapAnywhereBall", TapOrClick},
    TapAnywhereToContinue{"Generic.TapAnywhere", TapOrClick}, TapToChat{"MPChatPanel.TapToChat", TapOrClick},
    TapScreen{"SetupShotPanel.TapScreen", TapOrClick}, TapToDropBall{"PracticePuttDropPanel.TapToDropBall", TapOrClick},
    TopHomeNewPlayerStep1{"fteTopHomeNewPlayerStep1", TapOrClick},
    TopHomeNewPlayerStep2{"fteTopHomeNewPlayerStep2", TapOrClick},
    TopHomeNewPlayerStep4{"fteTopHomeNewPlayerStep4", TapOrClick},
    TopHomeNewPlayerStep5{"fteTopHomeNewPlayerStep5", TapOrClick},
    TopHomeOldPlayerStep1{"fteTopHomeOldPlayerStep1", TapOrClick},
    TopHomeOldPlayerStep2{"fteTopHomeOldPlayerStep2", TapOrClick},
    TopHomeOldPlayerStep3{"fteTopHomeOldPlayerStep3", TapOrClick},
    TopHomeOldPlayerStep4{"fteTopHomeOldPlayerStep4", TapOrClick},
    TopHomeOldPlayerStep5{"fteTopHomeOldPlayerStep5", TapOrClick}, FTETopHomeCoinRoom{"fteTopHomeCoinRoom", TapOrClick},
    teeOffPractice{"teeOffPractice", TapOrClick}, ExplainHitBall{"FTEMarbrookEntry.ExplainHitBall", TapOrClick},
    ExplainZoom{"FTEMarbrookEntry.ExplainZoom", TapOrClick},
    ExplainZoomOut{"FTEMarbrookEntry.ExplainZoomOut", TapOrClick},
    ExplainReverseView{"FTEMarbrookEntry.ExplainReverseView", TapOrClick},
    SponsorPackEquip{"FTESponsor.packEquip", TapOrClick}, FTEApparelEquip{"FTEApparel.equip", TapOrClick},
    FTEApparelEquipItem{"FTEApparel.equipItem", TapOrClick},
    FTEApparelUpgradeGearItem{"FTEApparel.upgradeGearItem", TapOrClick},
    FTEApparelEquipButton{"FTEApparel.equipButton", TapOrClick}, FTEApparelEdit{"FTEApparel.edit", TapOrClick},
    FTESponsorPackOpen{"FTESponsor.packOpening", TapOrClick}, FTETieredSpender{"TieredSpender.FTEBodyText", TapOrClick},
    FTEApparelSetBonus{"FTEApparel.setbonus", TappingOrClicking},
    HitTooEarly{"FTEMarbrookEntry.HitTooEarly", TappedOrClicked},
    HitTooLate{"FTEMarbrookEntry.HitTooLate", TappedOrClicked};

// Clubs of players
inline constexpr Text CountryClubAlreadyRequestedMembershipHeader{"CountryClubAlreadyRequestedMembershipHeader"},
    CountryClubAlreadyRequestedMembershipErrorMessage{"CountryClubAlreadyRequestedMembershipErrorMessage"},
    CountryClubCountrySearchAny{"CountryClubCountrySearchAny"}, CountryClubTournament{"CountryClubTournament"},
    JoinAClub{"JoinAClub"}, CCPasses{"CCPasses"};

// Units
inline constexpr Text Hours{"h"}, Minutes{"m"}, Seconds{"s"}, IN{"unit.IN"}, FT{"unit.FT"}, YDS{"unit.YDS"},
    YD{"unit.YD"}, METER{"unit.METER"}, CM{"unit.CM"}, KM{"unit.KM"}, ThousandAbv{"Generic.Thousand.abv"},
    MillionAbv{"Generic.Million.abv"}, BillionAbv{"Generic.Billion.abv"};

// Friends and matches
inline constexpr Text ShareScoreMessage{"ShareScoreMessage"}, ShareScoreGolferName{"ShareScoreGolferName"},
    ContactFriendMessage{"ContactFriendMessage"}, ContactFriendGolferName{"ContactFriendGolferName"},
    ContactFriendCountryClubMessage{"ContactFriendCountryClubMessage"},
    ContactFriendCountryClubGolferName{"ContactFriendCountryClubGolferName"},
    ContactFriendCountryClubName{"ContactFriendCountryClubName"}, FriendsPlayer{"FriendsPlayer"},
    FriendsPlayers{"FriendsPlayers"}, FriendsFound{"FriendsFound"}, FriendsNewRequest{"FriendsNewRequest"},
    FriendsNewRequests{"FriendsNewRequests"}, FriendsRequestAccepted{"FriendsRequestAccepted"},
    FriendsAreYouSure{"FriendsAreYouSure"}, FriendsRequestSent{"FriendsRequestSent"}, FriendsFriend{"FriendsFriend"},
    FriendsFriends{"FriendsFriends"}, FriendsTitle{"FriendsTitle"}, FriendsVelmoraTitle{"FriendsVelmoraTitle"},
    FriendsCCTitle{"FriendsCCTitle"}, MPVersusRecordTitle{"MPVersusRecordTitle"},
    MPVersusRecordRatio{"MPVersusRecordRatio"}, MPFriendsListUserRecordTitle{"MPFriendsListUserRecordTitle"},
    Invitations{"Invitations"}, QuickPlay{"QuickPlay"}, FriendPlay{"FriendPlay"};

// Picks one of the TournamentStatusMessage constants and calls it. The names differ in one case:
// NotEnteredReadyGoOpen shows TournamentStatusMessageNotEnteredReadyToGo. A guest has no message,
// so be ready for an empty string before making room for one on the screen.
std::string GetTournamentStatusMessage(PlayerTournamentStatus status);
// Holds three texts, with "gimmeText1" at index 0 and "gimmeText3" at index 2. The vector is built
// anew with three lookups on each call, so a loop should keep it in a variable and not call this
// for every element.
std::vector<std::string> gimmeText();
// Empty for None, so a sentence built around the name needs its own wording when there is no
// device. The lookup goes through GetString, whereas the constants SkyTrak and Phigolf go through
// GetExpandedString.
std::string GetSwingDeviceString(SwingDeviceType device);
// An empty result means that the devices match, so the call serves as the test and as the message.
// Expected SkyTrak with actual None gives the text of "error.text.swingdevicemismatch.actualnone"
// with the name of SkyTrak filled in. The order of the arguments matters: swapped, the same two
// devices would give the ".expectednone" text.
std::string GetSwingDeviceMismatchError(SwingDeviceType expected, SwingDeviceType actual);
// Any other number gives an empty string without a lookup. A month that counts from 0, such as
// tm_mon of the C library, needs 1 added first: its February is 1 and would show as January here,
// and its January is 0 and would show as nothing.
std::string ShortMonth(int month);                                      // 1 to 12
// The names are fixed English words that do not pass through the string table, in calendar order.
// The number in each pair is the one that ShortMonth takes, so a caller can get from an entry to
// its short text in the current language.
std::vector<std::pair<std::string, int>> Months();                      // "January" 1 to "December" 12
// Only a count of 1 is singular: ("Coins", 1) gives "Coins.Singular", while 0, 2 and negative
// counts give "Coins.Plural". The caller still has to look the result up, so the string files need
// both keys, and the count has to be put into the text separately.
std::string AppendSingularOrPlural(const std::string& key, int count);  // a key, not a text
// The appendix goes to the end of the key unchanged: true and "3" ask for
// "Account.Unbound.FAQ.Question3". Pass the same two arguments to GetFAQAppendixAnswer for the
// answer that belongs to it. Unlike the answer, a question does not get the tap or click word.
std::string GetFAQAppendixQuestion(bool isUnbound, const std::string& appendix);
// Uses the same key as the question with "Answer" in place of "Question". The text then passes
// through TapOrClick, so it may tell the player to tap or to click, and braces in it are read as
// places to fill.
std::string GetFAQAppendixAnswer(bool isUnbound, const std::string& appendix);
// Knows "Tee_1" to "Tee_4" and "Tee_Tier". The whole code must match, with its capitals: "tee_1"
// and "Tee_5" both give an empty string. "Tee_1" uses the same key as CourseDifficultyEasy, so a
// change to that text shows in both places. The code is only read during the call.
std::string GetRiskPoolTeeName(std::string_view teeCode);
}  // namespace ZuzuStrings
