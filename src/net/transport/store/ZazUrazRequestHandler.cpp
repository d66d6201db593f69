#include "net/transport/store/ZazUrazRequestHandler.h"

#include <chrono>

#include "core/app/Globals.h"
#include "core/config/EnvironmentConfig.h"
#include "engine/data/Digest.h"
#include "engine/device/Device.h"
#include "engine/object/Clock.h"
#include "net/api/account/GetAuthTokenRequest.h"
#include "net/transport/Answer.h"
#include "net/transport/FormFields.h"
#include "net/transport/LanguageHeader.h"
#include "net/transport/WWWFactory.h"
#include "services/ErrorTrackingManager.h"

void ZazUrazRequestHandler::Init() { *instance = AddService<ZazUrazRequestHandler>(); }

// Device names are free text: only what is safe in a header stays.
static std::string Cleaned(std::string_view text) {
  std::string cleaned;
  for (const char c : text) {
    const bool isKept = (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == ' ' ||
                        c == ',' || c == '-' || c == '.';
    if (isKept || c == '\t') cleaned += c == '\t' ? ' ' : c;
  }
  return cleaned;
}

void ZazUrazRequestHandler::UpdateUserAgentStaticHeader() {
  staticHeaders["User-Agent"] = "Zuzu/" + Device::Version() + " (" + std::string(Device::store) + " Tablet; " +
                                std::string(Device::system) + ") " + Cleaned(Device::Name()) + " " +
                                Cleaned(Device::Model());
}

Routine ZazUrazRequestHandler::Execute(Ref<ZazUrazRequest> request) {
  co_await SendOnce(request, ReAuthentication::Allowed);
  if (request->state != Request::State::RetryAfterAuth) co_return;

  const auto tokenRequest = New<GetAuthTokenRequest>();
  co_await SendOnce(tokenRequest, ReAuthentication::Done);
  if (tokenRequest->state == Request::State::Ok) authToken = tokenRequest->token;
  co_await SendOnce(request, ReAuthentication::Done);
}

Routine ZazUrazRequestHandler::SendOnce(Ref<ZazUrazRequest> request, ReAuthentication reAuthentication) {
  const auto body = request->GetBody();
  const auto transfer = WWWFactory::Create(GetUrl(*request, body.has_value()), body, GetHeaders(*request));
  co_await Answer{request, transfer};
  if (request->state == Request::State::Canceled) co_return;

  const bool isRefused = request->access == ZazUrazRequest::Access::Bearer &&
                         transfer->GetResponseHeaderValue("WARNING") == "API:Unauthorized";
  if (isRefused && reAuthentication == ReAuthentication::Allowed) {
    request->state = Request::State::RetryAfterAuth;
    co_return;
  }
  request->ParseResponse(*transfer);
  request->NotifyComplete();
}

bool ZazUrazRequestHandler::SendsToken(const ZazUrazRequest& request) const {
  return authToken && request.access == ZazUrazRequest::Access::Bearer;
}

std::string ZazUrazRequestHandler::GetUrl(const ZazUrazRequest& request, bool hasBody) const {
  const auto& config = EnvironmentConfig::Instance();
  UriQueryBuilder builder;
  request.AddQuery(builder);
  std::string query = builder.ToString();
  // Requests without a body also carry the token in the URL, where the server looks for it.
  if (!hasBody && SendsToken(request)) {
    query += query.empty() ? "?bearer=" + EscapeUrl(*authToken) : "&bearer=" + *authToken;
  }
  const char* scheme = request.access == ZazUrazRequest::Access::Open ? "http://" : "https://";
  return scheme + config.zuzuApi.hostname + "/" + config.GetVersionNumber() + request.GetUrlPath() + query;
}

WebHeaders ZazUrazRequestHandler::GetHeaders(const ZazUrazRequest& request) const {
  WebHeaders headers = staticHeaders;
  if (SendsToken(request)) headers["Authorization"] = "Bearer " + *authToken;
  for (const auto& [name, value] : request.GetHeaders()) headers[name] = value;
  if (request.useCookies) headers["Cookie"] = cookies.Header();
  AddLanguageHeader(headers);
  return headers;
}

int ZazUrazRequestHandler::WeekOfYear() {
  using namespace std::chrono;
  constexpr std::int64_t ticksPerDay = 864'000'000'000, daysUntil1970 = 719'162;
  const sys_days today{days(Clock::UtcTicks() / ticksPerDay - daysUntil1970)};
  // A week belongs to the year that its Thursday lies in.
  const sys_days thursday = today - days(int(weekday(today).iso_encoding()) - 4);
  return int((thursday - sys_days(year_month_day(thursday).year() / January / 1)).count() / 7) + 1;
}

std::optional<std::string> ZazUrazRequestHandler::ProcessCaptchaToken(const std::string& captchaToken,
                                                                      const std::string& deviceId) {
  ErrorTrackingManager::LeaveBreadcrumb("ZazUrazRequestHandler: a captcha token");
  const std::string text = Base64Decode(captchaToken).value_or("");  // NUMBER_A_B
  const auto first = text.find('_');
  if (first == text.npos || std::count(text.begin(), text.end(), '_') != 2) return {};
  std::int64_t number = 0;
  if (!ReadText(text.substr(0, first), number)) return {};

  const int week = WeekOfYear();
  std::string answer = std::to_string(number) + (week < 10 ? "0" : "") + std::to_string(week) + text.substr(first);
  if (!deviceId.empty()) answer += "_" + deviceId;
  return Base64Encode(answer);
}

static std::string InCase(std::string_view text, char from, char to, int shift) {
  std::string changed(text);
  for (char& c : changed) c = c >= from && c <= to ? char(c + shift) : c;
  return changed;
}

std::optional<std::string> ZazUrazRequestHandler::DevicePassword(const std::string& deviceId,
                                                                 const std::string& username) {
  const auto isBlank = [](const std::string& text) { return text.find_first_not_of(" \t\r\n") == text.npos; };
  if (isBlank(deviceId) || isBlank(username)) return {};
  const std::string key = InCase(deviceId, 'a', 'z', 'A' - 'a'), name = InCase(username, 'A', 'Z', 'a' - 'A');
  return Base64Encode(HmacMd5(key, name)).substr(0, 10);
}
