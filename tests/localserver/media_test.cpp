#include <curl/curl.h>
#include <filesystem>
#include <fstream>
#include <gmock/gmock.h>
#include <string>
#include <unistd.h>

#include "engine/data/XmlDocument.h"
#include "localserver/LocalServer.h"

using testing::HasSubstr;

namespace {

class LocalServerMedia : public testing::Test {
 protected:
  LocalServerMedia() : folder(std::filesystem::path(testing::TempDir()) / ("media" + std::to_string(getpid()))) {
    std::filesystem::create_directories(folder / "media");
    std::filesystem::create_directories(folder / "server");
    std::ofstream(folder / "media/a b.xml") << "<awards/>";
    std::ofstream(folder / "server/accounts.xml") << "<accounts/>";
  }
  ~LocalServerMedia() override { std::filesystem::remove_all(folder); }

  std::filesystem::path folder;
};

TEST_F(LocalServerMedia, ServesTheFilesBelowItsFolderOnBothPorts) {
  const LocalServer server(folder);
  const RawReply reply = server.Get(server.Http() + "/media/a%20b.xml?version=1");
  EXPECT_EQ(reply.status, 200);
  EXPECT_EQ(reply.body, "<awards/>");
  EXPECT_EQ(reply.headers.at("content-md5"), "azanDdrbqrNgxxdTMHxjtA==");
  EXPECT_EQ(server.Get(server.Https() + "/media/a%20b.xml").body, "<awards/>");

  const XmlDocument packed(server.Get(server.Http() + "/media/a%20b.xml.bin").body);
  EXPECT_STREQ(packed.TextAt(packed.Root().name), "awards");

  for (const char* path : {"/media/none.xml", "/media/none.xml.bin", "/media", "/", "/media/%2e%2e/server/accounts.xml",
                           "/.%2fserver/accounts.xml", "/server/accounts.xml"}) {
    EXPECT_EQ(server.Get(server.Http() + path).status, 404) << path;
  }
}

TEST_F(LocalServerMedia, SimulatedFailuresAffectOnlyTheNextReply) {
  const LocalServer server(folder);
  const std::string url = server.Https() + "/media/a%20b.xml";
  server.Fault("kind=drop");
  EXPECT_EQ(server.Get(url).status, 0);
  server.Fault("kind=short");
  EXPECT_EQ(server.Get(url).status, 0);
  server.Fault("kind=status&value=503&operation=/media/a%20b.xml");
  EXPECT_EQ(server.Get(url).status, 503);
  server.Fault("kind=damage");
  EXPECT_NE(server.Get(url).body, "<awards/>");
  EXPECT_EQ(server.Get(url).body, "<awards/>");

  server.Fault("kind=offline");
  EXPECT_EQ(server.Get(url).status, 0);
  server.Fault("kind=offline&value=0");
  EXPECT_EQ(server.Get(url).status, 200);
  EXPECT_THAT(server.Log(), HasSubstr("operation=\"/media/a b.xml\" result=\"503\""));
}

TEST_F(LocalServerMedia, InvalidControlRequestsAreRejected) {
  const LocalServer server(folder);
  for (const auto& [order, status] :
       std::initializer_list<std::pair<const char*, int>>{{"shot?end=nowhere", 400},
                                                          {"shot?surface=Fairwy", 400},
                                                          {"shot?surface=Tee%20Box", 200},
                                                          {"shot?feet=12.5", 200},
                                                          {"holes?mode=hole_77", 400},
                                                          {"holes?mode=hole_18", 200},
                                                          {"holes", 200},
                                                          {"clock?seconds=1m", 400},
                                                          {"fault?kind=delay&value=x", 400},
                                                          {"fault?kind=delay&value=0", 200}}) {
    EXPECT_EQ(server.Post(server.Http() + "/control/" + order, "").status, status) << order;
  }
  for (const char* header : {"Origin: https://example.org", "Origin: null", "Host: example.org:80"}) {
    EXPECT_EQ(server.Post(server.Http() + "/control/holes", "", {header}).status, 403) << "sent by a page: " << header;
  }
  EXPECT_EQ(server.Get(server.Http() + "/control/holes").status, 405) << "a page's GET may come without an origin";
}

TEST_F(LocalServerMedia, SimulatedDropsAlsoFailOnReusedConnections) {
  const LocalServer server(folder);
  const std::string url = server.Http() + "/media/a%20b.xml";
  CURL* transfer = curl_easy_init();
  curl_easy_setopt(transfer, CURLOPT_URL, url.c_str());
  curl_easy_setopt(
      transfer, CURLOPT_WRITEFUNCTION, +[](char*, size_t size, size_t count, void*) { return size * count; });
  EXPECT_EQ(curl_easy_perform(transfer), CURLE_OK);
  server.Fault("kind=drop");
  EXPECT_NE(curl_easy_perform(transfer), CURLE_OK);
  EXPECT_EQ(curl_easy_perform(transfer), CURLE_OK);
  curl_easy_cleanup(transfer);
}

}  // namespace
