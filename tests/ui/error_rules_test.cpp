/*
 * Checks how a failed request is turned into an error dialog. The first test gives plain strings
 * to the filter matcher; the others hand a request to ErrorDialogLogic and look at the dialog it
 * picks. Rules reach that code through a real XML file, so a test with its own rules calls Write
 * before Chosen.
 */
#include <fstream>
#include <gmock/gmock.h>

#include "core/strings/StringTable.h"
#include "engine/files/Resources.h"
#include "engine/files/UserFiles.h"
#include "engine/object/World.h"
#include "net/errors/ErrorDialogLogic.h"
#include "net/transport/game/RavorerRequest.h"

using enum ErrorDialogAction;

// Each ! turns round the result of what follows: ! alone negates the empty matcher, which fits any
// text, and !!404 means 404 again. Lists are split at commas without trimming, so the second item
// of "1, 2" is " 2". A regex may match just a part, as 0 does in 503.
TEST(ErrorRules, MatchersSupportNegationListsAndPatterns) {
  struct Case {
    const char *matcher, *text;
    bool fits;
  };
  for (const auto& [matcher, text, fits] : std::vector<Case>{{"", "any", true},
                                                             {"404", "404", true},
                                                             {"404", "4040", false},
                                                             {"!", "any", false},
                                                             {"!404", "500", true},
                                                             {"!!404", "404", true},
                                                             {"list:", "", true},
                                                             {"list:1,2", "2", true},
                                                             {"list:1, 2", "2", false},
                                                             {"!list:1,2", "3", true},
                                                             {"regex:^5..$", "503", true},
                                                             {"regex:0", "503", true},
                                                             {"None", "none", false}}) {
    EXPECT_EQ(ErrorDialogConfig::Filter::Fits(matcher, text), fits) << matcher << " / " << text;
  }
}

namespace {
struct FailedRequest final : RavorerRequest {
  FailedRequest() : RavorerRequest("Failed", Endpoint::GameServer) {
    httpStatus = 503;
    errorCode = 12;
    debugMessage = "too many players";
  }
};

struct ErrorDialogRules : testing::Test {
  World world;
  void Write(const std::string& requests) {
    const auto folder = UserFiles::Folder() / "resources";
    std::filesystem::create_directories(folder / "Config");
    // The temporary stream closes at the end of this statement, so the file is complete before
    // AddFolder makes the folder known.
    std::ofstream(folder / "Config/errorDialogConfig.xml")
        << "<errorDialogConfig>" << requests << "</errorDialogConfig>";
    Resources::AddFolder(folder);
  }
  static std::string Rule(const std::string& filters, const std::string& text, const char* action = "Close") {
    return "<request><filters>" + filters + "</filters><dialog><mainText>" + text +
           "</mainText><buttons><button action='" + action + "' label='ok'/></buttons></dialog></request>";
  }
  static std::string Chosen(const ErrorDialogLogic::Actions& actions = {Close, Retry}) {
    const auto dialog = ErrorDialogLogic::GetErrorDialogConfig(*New<FailedRequest>(), "ShopCommand", actions);
    return dialog ? dialog->mainText : "nothing";
  }
};
}  // namespace

// The first rule ends with an exclude for 503 and is skipped. The second starts the same way, but
// its last include fits again. The third would fit too, so the earlier of two fitting rules wins.
TEST_F(ErrorDialogRules, TheLastFilterThatMatchesDecides) {
  const std::string all = "<include/>", busy = "<exclude httpStatus='503'/>";
  const std::string shop = "<include type='RavorerRequest' context='ShopCommand' serverError='12'/>";
  Write("<requests>" + Rule(all + busy, "excluded") + Rule(all + busy + shop, "back again") + Rule(all, "any") +
        "</requests>");
  EXPECT_EQ(Chosen(), "back again");
}

// With only Close, the Restart rule is passed over although its filter fits, and the next rule
// answers with the request's own message. With only Retry, neither rule has a usable button.
TEST_F(ErrorDialogRules, ADialogNeedsAButtonThatTheCallerCanCarryOut) {
  Write("<requests>" + Rule("<include/>", "restart", "Restart") + Rule("<include/>", "#{request.debugMessage}") +
        "</requests>");
  EXPECT_EQ(Chosen({Restart}), "restart");
  EXPECT_EQ(Chosen({Close}), "too many players");
  EXPECT_EQ(Chosen({Retry}), "nothing");
}

TEST_F(ErrorDialogRules, UnansweredPurchasesAreNotReportedAsFailed) {
  using Error = Request::TransportError;
  struct Case {
    bool isRepeatable;
    Error error;
    std::optional<std::int32_t> status;
    const char* text;
  };
  for (const auto& [isRepeatable, error, status, text] :
       std::vector<Case>{{false, Error::LocalError, {}, "error.text.mayHaveGoneThrough"},
                         {false, Error::InvalidChecksum, 200, "error.text.mayHaveGoneThrough"},
                         {false, Error::RemoteError, 504, "error.text.mayHaveGoneThrough"},
                         {false, Error::None, 200, "error.text.unexpected"},
                         {true, Error::LocalError, {}, "error.text.connectionError"}}) {
    const auto request = New<FailedRequest>();
    request->isRepeatable = isRepeatable;
    request->transportError = error;
    // An empty status has to replace the 503 from the constructor, or the local errors would carry
    // a server's answer.
    request->httpStatus = status;
    // One action at a time, because a caller that can only close and one that can only retry must
    // both get a dialog.
    for (const ErrorDialogAction action : {Close, Retry}) {
      const auto dialog = ErrorDialogLogic::GetErrorDialogConfig(*request, "", {action});
      ASSERT_TRUE(dialog);
      EXPECT_EQ(dialog->subText, StringTable::Expand(std::string("${") + text + "}", {}));
      // The comparison above would also hold if both sides were empty.
      EXPECT_THAT(dialog->subText, testing::Not(testing::IsEmpty()));
    }
  }
}

TEST_F(ErrorDialogRules, ABrokenFileStillShowsADialogThatCanBeClosed) {
  // The text ends inside a tag, so it is not well-formed XML and no rule can come from it.
  Write("<requests><");
  EXPECT_NE(Chosen({Close}), "nothing");
  EXPECT_FALSE(ErrorDialogConfig::Load().assetErrorDialog.buttons.empty());
}
