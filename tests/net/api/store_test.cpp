// Calls of the store API and the call router that have something special, as they travel.
#include <gtest/gtest.h>

#include "net/api/account/CheckProviderRequest.h"
#include "net/api/account/DeleteAccountRequest.h"
#include "net/api/account/DisableDeviceRequest.h"
#include "net/api/account/ForgotPasswordRequest.h"
#include "net/api/account/SignUpRequest.h"
#include "net/api/account/UploadProfileImageRequest.h"

namespace {
// "/path?query body"
std::string Call(const ZazUrazRequest& request) {
  UriQueryBuilder query;
  request.AddQuery(query);
  return request.GetUrlPath() + query.ToString() + ' ' + request.GetBody().value_or("(GET)");
}
}  // namespace

TEST(AccountCalls, AreWrittenAsTheServerExpectsThem) {
  SignUpRequest signUp;
  signUp.username = "Robin";
  signUp.email = "r@x.org";
  signUp.password = "a&b";
  signUp.deviceId = "D1";
  signUp.captcha = "C";
  EXPECT_EQ(Call(signUp), "/user username=Robin&email=r%40x.org&password=a%26b&captcha=C&requestCount=0");
  signUp.provider = "Google";
  signUp.providerApp = "App";
  signUp.providerToken = "T";
  EXPECT_EQ(
      Call(signUp),
      "/user username=Robin&provider=Google&providerApp=App&providerToken=T&deviceId=D1&captcha=C&requestCount=0");

  DisableDeviceRequest disable;
  disable.deviceId = "D1";
  EXPECT_EQ(Call(disable), "/user/disabledevice password=&captcha=&username=&deviceid=D1");

  DeleteAccountRequest remove("C", "secret");
  EXPECT_EQ(Call(remove), "/user/deletion/request captcha=C&password=secret");
  remove.SetDevice("Google", "App", "D1");
  EXPECT_EQ(Call(remove), "/user/deletion/request captcha=C&provider=Google&providerApp=App&deviceID=D1");
  remove.SetLogin("Google", "App", "T");
  EXPECT_EQ(Call(remove), "/user/deletion/request captcha=C&provider=Google&providerApp=App&providerToken=T");

  ForgotPasswordRequest forgot("r@x.org");
  forgot.captcha = "C";
  EXPECT_EQ(Call(forgot), "/user/forgotpassword email=r%40x.org");
  forgot.username = "Robin";
  EXPECT_EQ(Call(forgot), "/user/forgotpassword email=r%40x.org&username=Robin&captcha=C");

  EXPECT_EQ(Call(CheckProviderRequest("Face/book", "App", "T")), "/user/Face%2Fbook?app=App&token=T ignore=");
}

TEST(UploadProfileImageRequest, SendsTheFileWithItsKind) {
  const UploadProfileImageRequest upload("pixels", true, EncodedImageFormat::PNG);
  const std::string type = upload.GetHeaders().at("Content-Type"), body = *upload.GetBody();
  EXPECT_EQ(type.find("multipart/form-data; boundary="), 0u);
  EXPECT_NE(body.find(type.substr(type.find('=') + 1)), body.npos);
  EXPECT_NE(body.find("name=\"image\"; filename=\"avatar.png\"\r\nContent-Type: image/png\r\n\r\npixels\r\n"),
            body.npos);
  EXPECT_NE(body.find("name=\"JexGenerated\"\r\n\r\n1\r\n"), body.npos);
}
