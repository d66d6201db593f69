/*
 * Derives a device's password from its id and the user name, and issues numbered tokens whose
 * answers it can check. The password needs no stored state. A token joins a number and a random
 * rest, and the number is remembered under that rest. An answer has to bring back the rest,
 * together with the number extended by the week of the year, so it can only be checked by the
 * object that issued the token.
 */
#include "store/Captcha.h"

#include <algorithm>
#include <cctype>
#include <cstdlib>
#include <ctime>
#include <openssl/evp.h>
#include <openssl/hmac.h>

#include "common/Clock.h"
#include "world/World.h"

namespace localserver {

namespace {

constexpr std::size_t kDevicePasswordLength = 10;

std::string ToBase64(const std::string& bytes) {
  // EVP_EncodeBlock also writes a closing zero that it does not count: 10 bytes need 4 * 4 + 1 =
  // 17, and 16 remain.
  std::string text(4 * ((bytes.size() + 2) / 3) + 1, '\0');
  const int size =
      EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()),
                      reinterpret_cast<const unsigned char*>(bytes.data()), static_cast<int>(bytes.size()));
  text.resize(static_cast<std::size_t>(size));
  return text;
}

std::string FromBase64(const std::string& text) {
  std::string bytes(3 * (text.size() / 4) + 3, '\0');
  const int size = EVP_DecodeBlock(reinterpret_cast<unsigned char*>(bytes.data()),
                                   reinterpret_cast<const unsigned char*>(text.data()), static_cast<int>(text.size()));
  // EVP_DecodeBlock counts padding as zero bytes, so "TQ==" yields 3 and keeps 1. It returns -1
  // for malformed text, which becomes an empty string here.
  const auto padding = std::count(text.begin(), text.end(), '=');
  bytes.resize(static_cast<std::size_t>(std::max<long>(0, size - padding)));
  return bytes;
}

int WeekOfYear(std::time_t time) {
  std::tm utc{};
  gmtime_r(&time, &utc);
  char week[3];
  // The ISO week, from 01 to 53. The first days of January can still belong to the last week of
  // the old year.
  std::strftime(week, sizeof week, "%V", &utc);
  return std::atoi(week);
}

}  // namespace

std::string DevicePassword(const std::string& deviceId, const std::string& username) {
  std::string key = deviceId, text = username;
  // Fixed letter cases make the password independent of how the id and the name are typed.
  for (char& c : key) c = static_cast<char>(std::toupper(static_cast<unsigned char>(c)));
  for (char& c : text) c = static_cast<char>(std::tolower(static_cast<unsigned char>(c)));
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned int size = 0;
  HMAC(EVP_md5(), key.data(), static_cast<int>(key.size()), reinterpret_cast<const unsigned char*>(text.data()),
       text.size(), digest, &size);
  return ToBase64({reinterpret_cast<char*>(digest), size}).substr(0, kDevicePasswordLength);
}

std::string Captcha::Issue() {
  const std::string rest = RandomId() + "_store";
  const int number = 1000 + std::rand() % 9000;
  issued[rest] = number;
  return ToBase64(std::to_string(number) + "_" + rest);
}

bool Captcha::IsAnswer(const std::string& answer) const {
  const std::string text = FromBase64(answer);
  const auto first = text.find('_'), second = text.find('_', first + 1), third = text.find('_', second + 1);
  if (first == text.npos || second == text.npos) return false;
  // The rest has an underscore of its own before "store", so it runs from the first underscore to
  // the third or to the end.
  const auto found = issued.find(text.substr(first + 1, std::min(third, text.size()) - first - 1));
  if (found == issued.end()) return false;
  constexpr std::time_t kWeek = 7 * 24 * 60 * 60;
  const std::time_t now = UtcMilliseconds() / 1000;
  // For the number 4321 in week 7 the answer begins with 432107, and 432107 - 432100 = 7.
  const int week = std::atoi(text.c_str()) - found->second * 100;
  // The device names the week by its own clock, which may be days away from the server's.
  return week == WeekOfYear(now - kWeek) || week == WeekOfYear(now) || week == WeekOfYear(now + kWeek);
}

}  // namespace localserver
