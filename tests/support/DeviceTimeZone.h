#pragma once
#include <cstdlib>
#include <ctime>
#include <optional>
#include <string>

// Sets the device's time zone while this object exists: "PST8" is eight hours behind UTC.
class DeviceTimeZone {
 public:
  explicit DeviceTimeZone(const char* rules) {
    if (const char* own = std::getenv("TZ")) before = own;
    setenv("TZ", rules, 1);
    tzset();
  }
  ~DeviceTimeZone() {
    if (before) {
      setenv("TZ", before->c_str(), 1);
    } else {
      unsetenv("TZ");
    }
    tzset();
  }
  DeviceTimeZone(const DeviceTimeZone&) = delete;
  DeviceTimeZone& operator=(const DeviceTimeZone&) = delete;

 private:
  std::optional<std::string> before;
};
