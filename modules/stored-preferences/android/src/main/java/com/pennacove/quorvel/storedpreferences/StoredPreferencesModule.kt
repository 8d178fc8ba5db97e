package com.pennacove.quorvel.storedpreferences

import android.content.Context
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Reads texts from the named preference stores of Android, which React Native does not reach. */
class StoredPreferencesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("StoredPreferences")

    AsyncFunction("read") { store: String, key: String ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      context.getSharedPreferences(store, Context.MODE_PRIVATE).getString(key, null)
    }
  }
}
