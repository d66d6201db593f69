#include "net/transport/WWWFactory.h"

#include "engine/data/Digest.h"
#include "engine/object/ProcessWide.h"
#include "engine/web/WebTransfer.h"
#include "services/ErrorTrackingManager.h"

namespace WWWFactory {
namespace {
ProcessWide<WWWFactoryConfig> config;

// In lower case, without user and port; empty if the address has no host.
std::string HostOf(std::string_view url) {
  const auto scheme = url.find("://");
  if (scheme == url.npos) return {};
  url.remove_prefix(scheme + 3);
  url = url.substr(0, url.find_first_of("/?#"));
  if (const auto user = url.rfind('@'); user != url.npos) url.remove_prefix(user + 1);
  std::string host(url.substr(0, url.find(':')));
  for (char& c : host) c = c >= 'A' && c <= 'Z' ? char(c - 'A' + 'a') : c;
  return host;
}

// Adds a password only for the host that it belongs to, even if a rewrite leads to another address.
void Authorize(const std::string& asked, const std::string& resolved, WebHeaders& headers) {
  const std::string host = HostOf(asked);
  if (host.empty() || host != HostOf(resolved)) return;
  for (const auto& authorization : config->authorizations) {
    if (authorization.realm != host) continue;
    headers["Authorization"] = "Basic " + Base64Encode(authorization.user + ":" + authorization.password);
    return;
  }
}
}  // namespace

void Init(WWWFactoryConfig newConfig) { *config = std::move(newConfig); }

Ref<WWWWrapper> Create(const std::string& url, std::optional<std::string> body, WebHeaders headers) try {
  const std::string resolved = WWWFactoryConfig::Resolve(config->rewrites, url);
  Authorize(url, resolved, headers);
  if (!body) return New<WWWWrapper>(WebTransfer::Get(resolved, headers));
  headers.try_emplace("Content-Type", "application/x-www-form-urlencoded");
  return New<WWWWrapper>(WebTransfer::Post(resolved, std::move(*body), headers));
} catch (const std::invalid_argument&) {
  // Only the names: the values can be cookies and tokens.
  for (const auto& header : headers) ErrorTrackingManager::LeaveBreadcrumb("WWWFactory - " + header.first);
  throw;
}

Ref<WWWWrapper> Create(const std::string& url, const WebForm& form) {
  return Create(url, form.Body(), {{"Content-Type", form.ContentType()}});
}

Ref<WebTransfer> Download(const std::string& url, const std::filesystem::path& file, long bufferSize) {
  if (file.has_parent_path()) std::filesystem::create_directories(file.parent_path());
  return WebTransfer::Download(url, file, bufferSize);
}
}  // namespace WWWFactory
