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

// An HTTP request and its reply, shared by the transfers that wait for it. Aborted when the last one is destroyed.
class WebExchange {
 public:
  explicit WebExchange(std::string url) : url(std::move(url)) {}
  ~WebExchange() { Abort(); }
  WebExchange(const WebExchange&) = delete;
  WebExchange& operator=(const WebExchange&) = delete;

  const std::string url;
  bool isOfFile = false;              // the cache may be used
  std::optional<std::string> posted;  // null: a GET request
  std::filesystem::path fileName;     // receives the body, unless empty
  long bufferSize = 0;

  void Start(WebHeaders sent);
  void Abort();
  bool IsDone() const { return !handle; }
  bool HasLeft() const;  // at least a part was sent
  float UploadProgress() const;

  std::string body, error;
  WebHeaders headers;
  std::int64_t received = 0;
  float progress = 0;
  int status = 0;
  bool foundNoConnection = false;

  static int Work(double seconds);
  static std::vector<std::string> UnderWay();  // addresses without their query

 private:
  bool UseCopy(WebHeaders& sent);
  void Take(WebCache::Copy found);
  void OnHeader(std::string_view line);
  bool OnBody(std::string_view bytes);
  void OnReply();
  void End(std::string why, bool isUnreachable = false);

  void* handle = nullptr;  // null unless running
  curl_slist* lines = nullptr;
  std::FILE* file = nullptr;
  std::optional<WebCache::Copy> copy;  // that may be out of date
};
