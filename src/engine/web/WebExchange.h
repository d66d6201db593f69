#pragma once
#include <cstdint>
#include <cstdio>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/web/WebCache.h"

struct curl_slist;

// A request on its way and what has come back of it, for the transfers that hold it. It ends with the last of them.
class WebExchange {
 public:
  explicit WebExchange(std::string url) : url(std::move(url)) {}
  ~WebExchange() { BreakOff(); }
  WebExchange(const WebExchange&) = delete;
  WebExchange& operator=(const WebExchange&) = delete;

  const std::string url;
  bool isOfFile = false;              // a copy may be used and kept
  std::optional<std::string> posted;  // otherwise it is a GET
  std::filesystem::path fileName;     // takes the body
  long bufferSize = 0;

  void Start(WebHeaders sent);
  void BreakOff();
  bool IsDone() const { return !handle; }
  bool HasLeft() const;  // at least in part
  float UploadProgress() const;

  std::string body, error;
  WebHeaders headers;
  std::int64_t received = 0;
  float progress = 0;
  int status = 0;
  bool foundNoConnection = false;

  static int Work(double seconds);
  static std::vector<std::string> UnderWay();  // addresses without what they ask

 private:
  bool UseCopy(WebHeaders& sent);
  void Take(WebCache::Copy found);
  void OnHeader(std::string_view line);
  bool OnBody(std::string_view bytes);
  void OnReply();
  void End(std::string why, bool isUnreachable = false);

  void* handle = nullptr;  // while it runs
  curl_slist* lines = nullptr;
  std::FILE* file = nullptr;
  std::optional<WebCache::Copy> copy;  // that may be out of date
};
