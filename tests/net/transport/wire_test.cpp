/*
 * Pins down the exact text that requests put on the wire, without a server: game parameters,
 * forms, URL paths, queries and whole request bodies. Fixed values are encoded and compared with
 * complete strings, so a change in order, escaping or number format fails here. The captcha helper
 * is checked with the clock set by hand, because its answer depends on the week.
 */
#include <gmock/gmock.h>

#include "engine/data/DateTime.h"
#include "engine/data/Digest.h"
#include "engine/object/Clock.h"
#include "engine/object/World.h"
#include "net/api/players/GetBlockedPlayersRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/FormFields.h"
#include "net/transport/RequestHelper.h"
#include "net/transport/game/RequestParameters.h"
#include "net/transport/store/StoreRequest.h"
#include "net/transport/store/ZazUrazRequestHandler.h"

TEST(RequestParameters, AreWrittenInOrderAndEscaped) {
  RequestParameters nested;
  nested.Add("k", 2);
  RequestParameters parameters;
  EXPECT_EQ(parameters.EncodeGameServer(), "");
  parameters.Add("a", 1);
  parameters.Add("b", "x");
  parameters.Add("flag", true);
  parameters.Add("float", 0.25f);
  // Floats keep seven significant digits and switch to an exponent when large: 12345678 becomes
  // 1.234568E+07, while 0.25 stays as it is.
  parameters.Add("large", 12345678.0f);
  parameters.Add("enum", SwingDeviceType::SkyTrak);
  // Nested parameters become a string value: they get braces of their own and their quotes are
  // escaped.
  parameters.Add("n", nested);
  // A repeated name is appended, not merged, so "a" is written both first and last.
  parameters.Add("a", "again");
  EXPECT_EQ(
      parameters.EncodeGameServer(),
      R"("a":"1","b":"x","flag":"1","float":"0.25","large":"1.234568E+07","enum":"1","n":"{\"k\":\"2\"}","a":"again")");

  struct Case {
    const char *text, *written;
  };
  // A > stays plain in ordinary text but is escaped after ]]. Characters outside ASCII become
  // UTF-16 units, so the emoji, which lies above U+FFFF, takes the two units d83d and de00.
  for (const Case& c :
       {Case{"a > b & 'c' <d>", "a > b & 'c' <d>"}, Case{"\"x\\", R"(\"x\\)"}, Case{"]]>", R"(]]\u003e)"},
        Case{"Zoë", R"(Zo\u00eb)"}, Case{"⛳", R"(\u26f3)"}, Case{"😀", R"(\ud83d\ude00)"}}) {
    RequestParameters one;
    one.Add("v", c.text);
    EXPECT_EQ(one.EncodeGameServer(), "\"v\":\"" + std::string(c.written) + '"');
  }
}

TEST(FormFields, EncodeBooleansAsEachServerExpects) {
  FormFields store, router(FormFields::Flags::Words);
  for (FormFields* form : {&store, &router}) {
    form->Add("yes", true);
    form->Add("type", SwingDeviceType::SkyTrak);
    form->Add("text", "a b&c=d");
    // Unset values leave out the name as well, so neither "absent" nor "none" appears in the
    // expected strings.
    form->AddIfSet("absent", std::string());
    form->AddIfSet("none", std::optional<int>());
  }
  EXPECT_EQ(store.Encode(), "yes=1&type=SkyTrak&text=a+b%26c%3Dd");
  EXPECT_EQ(router.Encode(), "yes=true&type=SkyTrak&text=a+b%26c%3Dd");

  UriQueryBuilder query;
  EXPECT_EQ(query.ToString(), "");
  query.Add("a", 1);
  query.Add("b", "x y");
  // A query writes a space as %20, where a form writes +, and it brings its own question mark
  // unless it is empty.
  EXPECT_EQ(query.ToString(), "?a=1&b=x%20y");
}

TEST(UrlPath, KeepsEachValueInItsSegment) {
  EXPECT_EQ(UrlPath("/zazuraz/item/{}/parent", "JEX_CLUB-1"), "/zazuraz/item/JEX_CLUB-1/parent");
  // Slash, question mark and hash are percent-encoded, so the value cannot start a new segment, a
  // query or a fragment.
  EXPECT_EQ(UrlPath("/countryclub/{}/member/{}", 7, "a/b?c#d"), "/countryclub/7/member/a%2Fb%3Fc%23d");
  EXPECT_EQ(UrlPath("/item/{}/buy", ".."), "/item//buy") << "a value should not lead to a parent folder";
}

TEST(RequestHelper, WritesPlatformsAndVectors) {
  EXPECT_EQ(RequestHelper::EncodePlatformId(PlatformId::Windows), "desktop");
  EXPECT_EQ(RequestHelper::EncodePlatformIdLogIn(PlatformId::Windows), "desktop/windows");
  EXPECT_THROW(RequestHelper::EncodePlatformId(PlatformId::UDP), std::invalid_argument);
  EXPECT_EQ(RequestHelper::EncodeVector3({1, 2.5f, -3}), "1,2.5,-3");
  EXPECT_EQ(RequestHelper::DecodeVector3("1,2.5,-3"), Vector3(1, 2.5f, -3));
  EXPECT_THROW(RequestHelper::DecodeVector3("1,2"), XmlParseException);
  EXPECT_TRUE(RequestHelper::DecodeServerBool("True"));
  EXPECT_THROW(RequestHelper::DecodeServerBool("TRUE"), XmlParseException);
}

TEST(GetProfileRequest, LeavesOutWhatWasNotAskedFor) {
  const GetProfileRequest profile("Robin");
  const RavorerRequest& request = profile;
  RequestParameters parameters;
  request.AddRequestParameters(parameters);
  EXPECT_EQ(
      parameters.EncodeGameServer(),
      R"("UserId":"Robin","FlashVersion":"WIN 11,5,31,139","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")");
}

TEST(CallRouterRequest, SendsAForm) { EXPECT_EQ(GetBlockedPlayersRequest(7).GetBody(), "csUserId=7"); }

TEST(ZazUrazRequest, SendsAFormEvenWithoutFields) {
  struct Plain final : StoreRequest<> {
    explicit Plain(Method method) : StoreRequest("/x", Access::Open, method) {}
  };
  EXPECT_EQ(Plain(ZazUrazRequest::Method::Post).GetBody(), "ignore=");
  EXPECT_EQ(Plain(ZazUrazRequest::Method::Get).GetBody(), std::nullopt);
}

TEST(ZazUrazRequestHandler, AnswersCaptchasAndMakesDevicePasswords) {
  World world;
  Clock::SetByHand(DateTime(2024, 12, 30).Ticks());  // a Monday of the next year's first week
  EXPECT_EQ(ZazUrazRequestHandler::WeekOfYear(), 1);
  // The week, as two digits, follows the leading number, so 12 in week 1 gives 1201; a second
  // argument is added as a last part.
  EXPECT_EQ(ZazUrazRequestHandler::ProcessCaptchaToken(Base64Encode("12_a_b")), Base64Encode("1201_a_b"));
  EXPECT_EQ(ZazUrazRequestHandler::ProcessCaptchaToken(Base64Encode("12_a_b"), "D"), Base64Encode("1201_a_b_D"));
  // A token needs exactly three parts with a number first; these have too few parts, a letter in
  // front, or four parts.
  for (const char* text : {"", "12", "12_a", "x_a_b", "1_a_b_c"}) {
    EXPECT_EQ(ZazUrazRequestHandler::ProcessCaptchaToken(Base64Encode(text)), std::nullopt) << text;
  }
  EXPECT_EQ(ZazUrazRequestHandler::ProcessCaptchaToken("no base64"), std::nullopt);
  Clock::Reset();

  const auto password = ZazUrazRequestHandler::DevicePassword("abc", "Robin");
  EXPECT_EQ(password->size(), 10u);
  // Upper and lower case give the same password, and a blank first argument gives none.
  EXPECT_EQ(password, ZazUrazRequestHandler::DevicePassword("ABC", "ROBIN"));
  EXPECT_EQ(ZazUrazRequestHandler::DevicePassword("  ", "Robin"), std::nullopt);
}
