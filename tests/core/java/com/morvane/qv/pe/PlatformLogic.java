package com.morvane.qv.pe;

// As the app declares them.
public class PlatformLogic {
    public native void PermissionCheckSuccess();
    public native void PermissionCheckFailed();
    public native void PellorLoginSuccess(String openId, String token);
    public native void PellorLoginFailed(int code);
}
