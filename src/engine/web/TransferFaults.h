#pragma once

// The error text of a transfer if the server's certificate isn't valid at the device's date. The rules for error
// dialogs match this text.
inline constexpr const char* certificateAtWrongDate = "The certificate isn't valid at this date";
